import { StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { formatDateYear } from '@/data/format/formatDateYear';
import { getDurationTimeComponents } from '@/data/format/getDurationTimeComponents';
import { toDate } from '@/data/format/toDate';
import type { QuestHistoryItem } from '@/data/quests/contract/Quest';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useUserAvatars } from '@/data/users/usersById';
import { AvatarList } from '@/groups/public/AvatarList';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { TimeDisplay } from '@/ui/progress/TimeDisplay';
import { Colors } from '@/ui/theme/Colors';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';

interface Props {
  questHistoryItem: QuestHistoryItem;
  /** A tick or a cross in place of the members' faces. */
  showCompleteState?: boolean;
}

/** A past team in a few words; a press opens it. */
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
        {date && <OKA.Text.Desc2 color="Gravity">{date}</OKA.Text.Desc2>}
        {showCompleteState ? (
          <OKA.Svg
            small
            icon={isCompleted ? 'CheckWithCircle_S' : 'XWithCircle_S'}
            color={isCompleted ? 'Ocean' : 'Pebble'}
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
