/*
 * Lists the available quests as cards, under an introduction that shows until the user has earned
 * the item for having viewed a quest. Two queries feed it: the paged quests and the user's current
 * team. The team's quest is matched by id against each card, which decides whether the card leads
 * to the user's own team or to a preview. Pulling the list down refetches both, so cards and team
 * are renewed together.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { Quest } from '@/data/quests/contract/Quest';
import { useAvailableQuestsQuery } from '@/data/quests/questLists';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import { FTE_QUEST_VIEWED } from '@/features/quests/public/FTE_QUEST_VIEWED';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { IMG_QUESTS } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { QuestDescription } from './QuestDescription';

/**
 * With 'always', a mount or a return to the app refetches even if the cached data still counts as
 * fresh, where true would refetch stale data only. Teams and their counts can change while the
 * user is elsewhere.
 */
const ALWAYS = { refetchOnMount: 'always', refetchOnWindowFocus: 'always' } as const;

export function ExploreQuestsScreen() {
  const { earnedItems } = useMe().me;
  const quests = useAvailableQuestsQuery(ALWAYS);
  const current = useQuestTeamQuery({ options: ALWAYS });
  const { top } = useSafeAreaInsets();
  // Undefined while the team loads as well as when there is none. Until it arrives, each card
  // therefore offers the preview, and the matching card changes once the team is known.
  const team = current.data?.team;
  return (
    <OKA.Screen>
      <OKA.NavTop backgroundColor="White" />
      <OKA.List
        {...usePagedList(quests)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <QuestCard quest={item} currentTeamId={team?.quest.id === item.id ? team.id : undefined} />
        )}
        ItemSeparatorComponent={OKA.Space.XL}
        ListHeaderComponent={
          <View style={{ paddingTop: top + NAV_TOP_HEIGHT + Space.S }}>
            {!earnedItems?.includes(FTE_QUEST_VIEWED) && <QuestListInfoBanner />}
          </View>
        }
        ListEmptyComponent={null}
        refreshing={quests.isRefetching}
        onRefresh={() => void Promise.all([quests.refetch(), current.refetch()])}
      />
    </OKA.Screen>
  );
}

/**
 * Shown as part of the list header, so it scrolls away with the cards. Missing earnedItems count
 * as not having viewed a quest, so the banner shows in that case too.
 */
const QuestListInfoBanner = () => (
  <View style={styles.banner}>
    <OKA.Image asset={{ uri: IMG_QUESTS.QuestTeamIntro }} width={Width.ImageXXL} height={Width.ImageXXL} />
    <OKA.Text.Overline color="Pebble">Introducing</OKA.Text.Overline>
    <OKA.Text.H1 center>Virel Quests</OKA.Text.H1>
    <OKA.Text.Body1 center>
      Quests are mini adventures designed for collaborating and playing together. Work with a small team to
      fulfill all the listed goals within the time frame and earn cool rewards.
    </OKA.Text.Body1>
    <OKA.Space.XS />
    <OKA.Text.Desc1 color="Pebble">Explore new quests</OKA.Text.Desc1>
    <OKA.Svg icon="ChevronDown_S" small color="Pebble" />
  </View>
);

interface QuestCardProps {
  quest: Quest;
  /** The signed-in user's team, if it is on this quest. */
  currentTeamId: string | undefined;
}

/**
 * The presence of currentTeamId switches three things at once: the stronger border, the kind of
 * button and its target. The preview receives the whole quest, the details page just the team's
 * id. A quest without activeTeamCount is shown with a count of 0.
 */
function QuestCard({ quest, currentTeamId }: QuestCardProps) {
  const { name, description, imageUrl, activeTeamCount = 0 } = quest;
  return (
    <View style={styles.place}>
      <View style={[styles.card, currentTeamId && styles.current]}>
        <QuestDescription {...quest} questName={name} questDescription={description} />
        {currentTeamId ? (
          <OKA.Button.Primary onPress={() => goTo('QuestDetails', { teamId: currentTeamId })}>
            View your quest
          </OKA.Button.Primary>
        ) : (
          <OKA.Button.Secondary
            aria-label={`Check out this quest, ${name}`}
            onPress={() => goTo('QuestPreview', { quest })}
          >
            Check out this quest
          </OKA.Button.Secondary>
        )}
        <OKA.Text.Desc1 center color="Stone">
          {`${formatPluralString(activeTeamCount, 'team')} in this quest`}
        </OKA.Text.Desc1>
      </View>
      <View style={styles.picture}>
        <OKA.Image asset={{ uri: imageUrl }} width={Width.ImageLL} height={Width.ImageLL} />
      </View>
    </View>
  );
}

/**
 * The picture straddles the top edge of the card. The place leaves half the picture's height free
 * above the card, and the card pads its own content by the other half plus a gap. Were the picture
 * 100 high, the card would start at 50, the picture would end at 100 and the text would follow
 * below it. Both halves must change along with the size given to the image.
 */
const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: Space.XS,
    paddingHorizontal: Space.M,
    paddingBottom: Space.L,
  },
  place: { paddingTop: Width.ImageLL / 2, paddingHorizontal: Space.M },
  card: {
    alignItems: 'center',
    gap: Space.M,
    paddingTop: Width.ImageLL / 2 + Space.S,
    paddingBottom: Space.M,
    paddingHorizontal: Space.M,
    borderWidth: 1,
    borderColor: Colors.Paper,
    borderRadius: Radius.L,
    backgroundColor: Colors.Breeze,
  },
  current: { borderWidth: 2, borderColor: Colors.Gravity },
  picture: { position: 'absolute', top: 0, alignSelf: 'center' },
});
