import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { QuestTeam } from '@/data/quests/contract/Quest';
import { useQuestUserHistoryQuery } from '@/data/quests/questLists';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import { ExploreQuestsList } from '@/features/quests/public/ExploreQuestsList';
import { useCountdownQuest } from '@/features/quests/public/useCountdownQuest';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { CountdownLabel } from '@/ui/progress/CountdownLabel';
import { TimeDisplayNotApplicable } from '@/ui/progress/TimeDisplay';
import { QuestHistoryListItem } from './QuestHistoryListItem';

/** The signed-in user's current and past quests. */
export function QuestBadgeHomeScreen() {
  const { uid } = useMe().me;
  const current = useQuestTeamQuery({});
  const history = useQuestUserHistoryQuery({ userId: uid });
  const { data, ...pages } = usePagedList(history);
  const retryTeam = current.isLoadingError ? () => current.refetch() : undefined;
  const team = current.data?.team;
  return (
    <NavListScreen
      {...pages}
      onRetry={retryTeam ? () => Promise.all([retryTeam(), pages.onRetry?.()]) : pages.onRetry}
      title="Quests Home"
      padding="None"
      backgroundColor="White"
      data={data.filter(({ id }) => id !== team?.id)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <View style={styles.sides}>
          <QuestHistoryListItem showCompleteState questHistoryItem={item} />
        </View>
      )}
      ItemSeparatorComponent={OKA.Space.M}
      ListHeaderComponent={
        <View style={styles.header}>
          <View style={styles.sides}>
            <OKA.Text.H1>My Quests</OKA.Text.H1>
          </View>
          {team ? (
            <View style={styles.sides}>
              <ActiveTeamCard team={team} />
            </View>
          ) : (
            current.data && (
              <>
                <View style={styles.sides}>
                  <OKA.Text.H3 color="Carbon">Take on a new Quest</OKA.Text.H3>
                </View>
                <ExploreQuestsList />
              </>
            )
          )}
          <View style={styles.sides}>
            <OKA.Text.H4 color="Carbon">Past quests</OKA.Text.H4>
          </View>
        </View>
      }
      ListEmptyComponent={null}
      loadingAnimation={history.isPending && <OKA.Loading />}
    />
  );
}

function ActiveTeamCard({ team }: { team: QuestTeam }) {
  const { countDownTo, countDownLabel, spokenCountDown, isWaiting, isEnded } = useCountdownQuest(team);
  if (isEnded) return null;
  const label = countDownTo ? countDownLabel : isWaiting ? 'Waiting for teammmates' : undefined;
  return (
    <PlainPressable
      aria-label={[team.quest.name, countDownTo ? spokenCountDown : label].filter(Boolean).join(', ')}
      onPress={() => goTo('QuestDetails', { teamId: team.id })}
      style={styles.card}
    >
      <OKA.Image asset={{ uri: team.quest.imageUrl }} width={Width.ImageL} height={Width.ImageL} />
      {label && (
        <View style={styles.texts}>
          <OKA.Text.H4>{team.quest.name}</OKA.Text.H4>
          <OKA.Text.Overline color="Pebble">{label}</OKA.Text.Overline>
          {countDownTo ? (
            <CountdownLabel targetTime={countDownTo} size="S" fontColor="Carbon" style={styles.time} />
          ) : (
            <TimeDisplayNotApplicable size="S" fontColor="Pebble" style={styles.time} />
          )}
        </View>
      )}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  header: { gap: Space.M, paddingBottom: Space.M },
  sides: { paddingHorizontal: Space.M },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.M,
    padding: Space.M,
    borderWidth: 1,
    borderColor: Colors.Cobalt,
    borderRadius: Radius.L,
  },
  texts: { flex: 1, gap: Space.XXS },
  time: { justifyContent: 'flex-start', flexGrow: 0 },
});
