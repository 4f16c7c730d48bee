/*
 * Presents one quest in full and starts the way into it. The quest comes with the route, so it
 * shows without loading, while the user's current team is queried to decide whether starting is
 * possible. The start button opens the pledge, and accepting that closes the sheet and goes on to
 * find a team. Opening the screen also records that the user has viewed a quest.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { Quest } from '@/data/quests/contract/Quest';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { FTE_QUEST_VIEWED } from '@/features/quests/public/FTE_QUEST_VIEWED';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';
import { QuestDescription } from './QuestDescription';
import { QuestPledgeBottomSheet } from './QuestPledgeBottomSheet';
import { QuestRewards } from './QuestRewards';

export function QuestPreviewScreen() {
  const { quest } = useRoute<RouteProp<RootParams, 'QuestPreview'>>().params;
  const current = useQuestTeamQuery({});
  const { top } = useSafeAreaInsets();
  const [isPledgeOpen, setPledgeOpen] = useState(false);
  useNoteViewed();

  // Undefined has two meanings, no team or no answer yet, so it can't enable the start button by
  // itself. The button also waits for a fetch that finished after this screen was mounted.
  const ownTeamId = current.data?.team?.id;
  // Closes the sheet before leaving, since isPledgeOpen would otherwise stay true for as long as
  // this screen is mounted, and the pledge would still cover it on return.
  const findTeam = () => {
    setPledgeOpen(false);
    goTo('FindQuestTeam', { quest });
  };
  return (
    <OKA.Page>
      <OKA.NavTop title="Quest Preview" backgroundColor="White" />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}>
        <OKA.Image asset={{ uri: quest.imageUrl }} width={Width.ImageXXL} height={Width.ImageXXL} />
        <QuestDescription {...quest} isDark questName={quest.name} questDescription={quest.description} />
        <QuestGoalChecklist objectives={quest.objectives} />
        <QuestRewards center reward={quest.reward} />
      </OKA.Scroll>
      <OKA.ButtonSticky
        hasGradient
        buttonText="Start this quest"
        // The cached team may be outdated.
        isInactive={ownTeamId !== undefined || !current.isFetchedAfterMount}
        {...(ownTeamId && {
          footer: 'Leave your current quest to join this one.',
          // The footer props exist just while the user has a team, and lead to that team, where
          // the button above stays inactive.
          onPressFooter: () => goTo('QuestDetails', { teamId: ownTeamId }),
        })}
        onPress={() => setPledgeOpen(true)}
      />
      <QuestPledgeBottomSheet isOpen={isPledgeOpen} setIsOpen={setPledgeOpen} onPressJoin={findTeam} />
    </OKA.Page>
  );
}

/** Notes that the user has seen a quest, which hides the introduction to quests. */
function useNoteViewed() {
  const { earnedItems } = useMe().me;
  const { onEarnItem } = useUserUpdate();
  // Missing earnedItems count as not noted, so the item is then requested.
  const isNoted = earnedItems?.includes(FTE_QUEST_VIEWED) ?? false;
  // Runs after rendering, and again if isNoted or the callback changes. Once the item is among the
  // earned ones, the condition stops further writes. The result isn't awaited, so the screen
  // doesn't depend on it.
  useEffect(() => {
    if (!isNoted) void onEarnItem(FTE_QUEST_VIEWED);
  }, [isNoted, onEarnItem]);
}

/**
 * The descriptions serve as keys, which requires them to differ within a quest.
 */
const QuestGoalChecklist = ({ objectives }: Pick<Quest, 'objectives'>) => (
  <View style={styles.goals}>
    <OKA.Text.Overline color="Pebble">Goals & Bounty</OKA.Text.Overline>
    <OKA.Line color="Clay" />
    {objectives.map(({ description }) => (
      <View key={description} style={styles.goal}>
        <OKA.Svg icon="CheckWithCircle_S" small color="Pebble" />
        <OKA.Text.Body1 shrink color="Carbon">
          {description}
        </OKA.Text.Body1>
      </View>
    ))}
  </View>
);

/**
 * The large bottom padding lets the rewards scroll clear of the sticky button and its footer.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: Space.L, paddingHorizontal: Space.M, paddingBottom: 3 * Space.XXXL },
  goals: { alignSelf: 'stretch', gap: Space.S },
  goal: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
});
