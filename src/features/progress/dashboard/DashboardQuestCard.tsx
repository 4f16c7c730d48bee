import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo, goToTab } from '@/base/navigation/navigate';
import type { QuestTeam } from '@/data/quests/contract/Quest';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useQuestUserHistoryCountQuery } from '@/data/quests/questLists';
import { useQuestTeamQuery } from '@/data/quests/questTeam';
import { useMe } from '@/data/users/MeContext';
import { FTE_QUEST_VIEWED } from '@/features/quests/public/FTE_QUEST_VIEWED';
import { useCountdownQuest } from '@/features/quests/public/useCountdownQuest';
import { Colors } from '@/theme/Colors';
import { IMG_QUESTS } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { CountdownLabel } from '@/ui/progress/CountdownLabel';
import { TimeDisplayNotApplicable } from '@/ui/progress/TimeDisplay';

const openQuests = () => goTo('QuestBadgeHome');
const explore = () => goToTab('Explore');

interface Props {
  /** Leaves out everything but a current quest. */
  isNewcomer?: boolean;
}

export function DashboardQuestCard({ isNewcomer }: Props) {
  const { uid, earnedItems } = useMe().me;
  const current = useQuestTeamQuery({});
  const history = useQuestUserHistoryCountQuery({ userId: uid, endReason: QuestEndReason.Completed });
  const team = current.data?.team;
  const completedCount = history.data?.totalQuestCount;
  if (isNewcomer && !team) return null;
  if (current.isError && !current.data) {
    return (
      <View style={styles.card}>
        <ReadFailed onRetry={() => current.refetch()} />
      </View>
    );
  }
  if (!current.data || history.isPending) return null;
  if (team) return <CurrentQuestCard team={team} totalCompletedCount={completedCount} />;
  if (!earnedItems.includes(FTE_QUEST_VIEWED)) return <IntroCard />;
  return (
    <PlainPressable
      aria-label={getSpokenQuests(completedCount)}
      onPress={openQuests}
      style={[styles.card, styles.row]}
    >
      <Completed count={completedCount} />
      <OKA.Button.Primary isSmall onPress={openQuests}>
        Start a Quest
      </OKA.Button.Primary>
    </PlainPressable>
  );
}

const IntroCard = () => (
  <PlainPressable aria-label="Virel Quests" onPress={explore} style={[styles.card, styles.row]}>
    <OKA.Image asset={{ uri: IMG_QUESTS.QuestFTESample }} width={PICTURE} height={PICTURE} />
    <View style={styles.texts}>
      <OKA.Text.H4>Virel Quests</OKA.Text.H4>
      <OKA.Text.Desc1 color="Stone">
        Ready to take on something new? Start a quest to earn rewards and make new friends.
      </OKA.Text.Desc1>
      <OKA.Space.XXS />
      <OKA.Button.Primary isSmall onPress={explore}>
        Explore quests
      </OKA.Button.Primary>
    </View>
  </PlainPressable>
);

const getCompleted = (count: number) => `${count || 'None'} completed`;

const getSpokenQuests = (count?: number) =>
  count === undefined ? 'Quests' : `Quests, ${getCompleted(count)}`;

/** Without a count, which couldn't be read, it says nothing of one. */
const Completed = ({ count }: { count?: number }) => (
  <View style={styles.texts}>
    <OKA.Text.H4>Quests</OKA.Text.H4>
    {count !== undefined && <OKA.Text.Desc1 color="Stone">{getCompleted(count)}</OKA.Text.Desc1>}
  </View>
);

interface CurrentProps {
  team: QuestTeam;
  totalCompletedCount?: number;
}

function CurrentQuestCard({ team, totalCompletedCount }: CurrentProps) {
  const { countDownTo, countDownLabel, spokenCountDown, isWaiting, isEnded } = useCountdownQuest(team);
  if (isEnded) return null;
  return (
    <PlainPressable
      aria-label={getSpokenQuests(totalCompletedCount)}
      onPress={openQuests}
      style={styles.card}
    >
      <View style={styles.row}>
        <Completed count={totalCompletedCount} />
        <OKA.Text.Button3 color="Stone">See all</OKA.Text.Button3>
      </View>
      <PlainPressable
        aria-label={['Current quest', team.quest.name, countDownTo && spokenCountDown]
          .filter(Boolean)
          .join(', ')}
        onPress={() => goTo('QuestDetails', { teamId: team.id })}
        style={[styles.row, styles.quest]}
      >
        <OKA.Image asset={{ uri: team.quest.imageUrl }} width={Width.ImageM} height={Width.ImageM} />
        {countDownTo ? (
          <Phase label={`Current quest ${countDownLabel}`}>
            <CountdownLabel targetTime={countDownTo} size="S" style={styles.time} />
          </Phase>
        ) : (
          isWaiting && (
            <Phase label="Waiting for teammmates">
              <TimeDisplayNotApplicable size="S" fontColor="Pebble" style={styles.time} />
            </Phase>
          )
        )}
      </PlainPressable>
    </PlainPressable>
  );
}

const Phase = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.texts}>
    <OKA.Text.Desc1 color="Stone">{label}</OKA.Text.Desc1>
    {children}
  </View>
);

const PICTURE = (Width.Screen - 2 * Space.M) / 3;

const styles = StyleSheet.create({
  card: { gap: Space.S, padding: Space.M, borderRadius: Radius.M, backgroundColor: Colors.White },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
  quest: { padding: Space.S, borderRadius: Radius.M, backgroundColor: Colors.Breeze },
  time: { justifyContent: 'flex-start', flexGrow: 0 },
});
