import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { OpenedQuestBadge, RootParams } from '@/base/navigation/RootParams';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useQuestUserHistoryQuery } from '@/data/quests/questLists';
import { getDurationTimeComponentsFromMs } from '@/format/durations';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { TimeDisplay } from '@/ui/progress/TimeDisplay';
import { QuestHistoryListItem } from './QuestHistoryListItem';

/** A user's results on one quest. */
export function QuestBadgeDetailScreen() {
  const { badge, userId } = useRoute<RouteProp<RootParams, 'QuestBadgeDetail'>>().params;
  const { questId, avatarUrl, name } = badge;
  const query = useQuestUserHistoryQuery({ userId, questId, endReason: QuestEndReason.Completed });
  const { isPast, handleScroll } = useScrolledPast(Space.XL + Space.XXXS);
  return (
    <OKA.Screen style={styles.screen}>
      <OKA.NavTop title={name} isSmall={isPast} />
      <ImageCover isLarge avatarUrl={avatarUrl} />
      <OKA.List
        {...usePagedList(query)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.sides}>
            <QuestHistoryListItem questHistoryItem={item} />
          </View>
        )}
        ItemSeparatorComponent={OKA.Space.M}
        ListHeaderComponent={<BadgeHeader badge={badge} />}
        ListEmptyComponent={null}
        onScroll={handleScroll}
      />
    </OKA.Screen>
  );
}

function BadgeHeader({ badge }: { badge: OpenedQuestBadge }) {
  const { top } = useSafeAreaInsets();
  const { avatarUrl, name, completionCount, fastestCompletionDuration, fastestCompletionTeamId } = badge;
  return (
    <View style={[styles.header, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}>
      <View style={styles.head}>
        <OKA.Image asset={{ uri: avatarUrl }} width={Width.ImageLL} height={Width.ImageLL} />
        <OKA.Text.H1 center>{name}</OKA.Text.H1>
      </View>
      <View style={styles.boxes}>
        <View style={styles.box}>
          <OKA.Text.H1 role="none" center>
            {completionCount}
          </OKA.Text.H1>
          <OKA.Text.Overline center color="Cobalt">
            Completed
          </OKA.Text.Overline>
        </View>
        <PlainPressable
          disabled={!fastestCompletionTeamId}
          onPress={() =>
            fastestCompletionTeamId &&
            goTo('QuestDetails', { teamId: fastestCompletionTeamId, showErrorToast: false })
          }
          style={[styles.box, styles.wideBox]}
        >
          <OKA.Text.Overline center color="Pebble">
            Fastest Time
          </OKA.Text.Overline>
          <TimeDisplay
            {...getDurationTimeComponentsFromMs(fastestCompletionDuration)}
            size="S"
            style={styles.time}
          />
        </PlainPressable>
      </View>
      <OKA.Text.H4 color="Carbon">Past quests</OKA.Text.H4>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { zIndex: 0 },
  sides: { paddingHorizontal: Space.M },
  header: { gap: Space.M, paddingHorizontal: Space.M, paddingBottom: Space.M },
  head: { alignItems: 'center', gap: Space.S },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.S },
  box: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Cobalt,
    borderRadius: Radius.M,
  },
  wideBox: { flexGrow: 2 },
  time: { flexGrow: 0 },
});
