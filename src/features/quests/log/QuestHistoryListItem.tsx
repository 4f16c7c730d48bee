import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { QuestHistoryItem } from '@/data/quests/contract/Quest';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useUserAvatars } from '@/data/users/usersById';
import { formatDateYear, toDate } from '@/format/dates';
import { getDurationTimeComponents } from '@/format/durations';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { AvatarList } from '@/ui/people/AvatarList';
import { TimeDisplay } from '@/ui/progress/TimeDisplay';

interface Props {
  questHistoryItem: QuestHistoryItem;
  /** Shows a tick or a cross instead of the members' pictures. */
  showCompleteState?: boolean;
}

export function QuestHistoryListItem({ questHistoryItem, showCompleteState }: Props) {
  const { id, quest, members, endReason } = questHistoryItem;
  const [start, end] = [toDate(questHistoryItem.timeStarted), toDate(questHistoryItem.timeEnded)];
  const isCompleted = endReason === QuestEndReason.Completed;
  const date = end && formatDateYear(end);
  return (
    <PlainPressable
      aria-label={[quest.name, isCompleted ? 'completed' : 'not completed', date].filter(Boolean).join(', ')}
      onPress={() => goTo('QuestDetails', { teamId: id, showErrorToast: false })}
      style={styles.box}
    >
      <OKA.Image asset={{ uri: quest.imageUrl }} width={Width.ImageXS} height={Width.ImageXS} />
      <View style={styles.middle}>
        <OKA.Text.H6 numberOfLines={1}>{quest.name}</OKA.Text.H6>
        <TimeDisplay
          {...(isCompleted && start && end && getDurationTimeComponents(start, end))}
          size="XS"
          fontColor="Pebble"
          style={styles.time}
        />
      </View>
      <View style={styles.end}>
        {date && <OKA.Text.Desc2 color="Pebble">{date}</OKA.Text.Desc2>}
        {showCompleteState ? (
          <OKA.Svg
            small
            icon={isCompleted ? 'CheckWithCircle_S' : 'XWithCircle_S'}
            color={isCompleted ? 'Cobalt' : 'Pebble'}
          />
        ) : (
          <Faces members={members} />
        )}
      </View>
    </PlainPressable>
  );
}

const Faces = ({ members }: Pick<QuestHistoryItem, 'members'>) => (
  <AvatarList avatars={useUserAvatars(members, 3)} iconSize={Width.ImageXXXS} />
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Space.S,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Paper,
    borderRadius: Radius.M,
  },
  middle: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: Space.XXS },
  time: { justifyContent: 'flex-start', flexGrow: 0 },
  end: { alignItems: 'flex-end', gap: Space.XXS, marginLeft: 'auto' },
});
