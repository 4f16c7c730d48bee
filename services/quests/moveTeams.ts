import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import type { QuestBadge } from '@/data/progress/contract/badges';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { MINUTE } from '@/format/durations';
import { deleteField } from '@/platform/database/fieldOperations';
import { addReward } from '../progress/inventory';
import type { Services } from '../Services';
import { SYSTEM_ACCOUNT } from '../SYSTEM_ACCOUNT';
import { onWritten } from '../triggers/onWritten';
import { announce } from './chatroom';
import { listTeams, readQuest, type StoredQuest, type StoredTeam, toTeamPath } from './teams';
import { tellMember } from './tellMember';

/** From the arrival of the last member to the start. */
const COUNTDOWN = MINUTE;

/** When the team's next phase begins, or undefined while it waits for members and once it has ended. */
function getNextMoment(team: StoredTeam, { minMembers }: StoredQuest): number | undefined {
  const { isEnded, members, timeReservationEnded, timeJoined, timeStarted, timeEnded, isStarted } = team;
  if (isEnded) return undefined;
  if (timeStarted) return (isStarted ? timeEnded : timeStarted)?.getTime();
  if (members.length < minMembers) return undefined;
  return Math.max(timeReservationEnded?.getTime() ?? 0, timeJoined.getTime());
}

/** Whether members have left during the countdown, so that too few are left to start. */
const isShortOfMembers = (
  { isEnded, isStarted, timeStarted, members }: StoredTeam,
  { minMembers }: StoredQuest,
): boolean => !isEnded && !isStarted && timeStarted !== undefined && members.length < minMembers;

function payMembers({ store }: Services, teamId: string, team: StoredTeam, time: Date): void {
  const { id, name, description, imageUrl, reward } = readQuest(store, team.questId);
  const duration = time.getTime() - (team.timeStarted ?? time).getTime();
  for (const uid of team.members) {
    const present = { title: name, description: 'Your team has done it!', imageUrl, items: reward.items };
    addReward(store, uid, { source: 'quest', rewardId: teamId, ...present });

    const path = `users/${uid}/user_badges/${id}`;
    const badge = store.get<QuestBadge>(path);
    const isFastest = !badge || duration < badge.fastestCompletionDuration;
    store.set(path, {
      badgeType: 'quest',
      questId: id,
      name,
      bio: description,
      avatarUrl: imageUrl,
      timeCreated: badge?.timeCreated ?? time,
      timeUpdated: time,
      completionCount: (badge?.completionCount ?? 0) + 1,
      fastestCompletionDuration: isFastest ? duration : badge.fastestCompletionDuration,
      fastestCompletionTeamId: isFastest ? teamId : (badge.fastestCompletionTeamId ?? teamId),
      isSeen: false,
    });
  }
}

const NEWS = {
  [QuestEndReason.Completed]: {
    type: NOTIF_TYPE.questComplete,
    line: 'Quest complete. Well played, all of you!',
  },
  [QuestEndReason.Expired]: { type: NOTIF_TYPE.questFailed, line: 'Time is up for this quest.' },
  [QuestEndReason.Forfeited]: undefined,
} as const;

export function endTeam(services: Services, teamId: string, endReason: QuestEndReason, time: Date): void {
  const { store } = services;
  const path = toTeamPath(teamId);
  store.update(path, { isEnded: true, endReason, timeEnded: time });
  const team = store.get<StoredTeam>(path);
  const news = NEWS[endReason];
  if (!team || !news) return;
  if (endReason === QuestEndReason.Completed) payMembers(services, teamId, team, time);
  announce(services, teamId, news.line);
  for (const uid of team.members)
    tellMember(services, uid, { type: news.type, authorId: SYSTEM_ACCOUNT.uid, teamId });
}

/** Moves every team through its phases. Each change is dated when it was due, however late it is carried out. */
export function moveTeams(services: Services): void {
  const { store, clock } = services;
  const cancels = new Map<string, () => void>();

  const moveOn = (teamId: string, team: StoredTeam, time: number) => {
    const path = toTeamPath(teamId);
    if (!team.timeStarted) {
      const { questDurationMinutes } = readQuest(store, team.questId);
      const start = time + COUNTDOWN;
      store.update(path, {
        timeStarted: new Date(start),
        timeEnded: new Date(start + questDurationMinutes * MINUTE),
      });
    } else if (team.isStarted) {
      endTeam(services, teamId, QuestEndReason.Expired, new Date(time));
    } else {
      announce(services, teamId, 'The quest has begun. Good luck!');
      for (const uid of team.members) {
        tellMember(services, uid, { type: NOTIF_TYPE.questStarting, authorId: SYSTEM_ACCOUNT.uid, teamId });
      }
      store.update(path, { isStarted: true });
    }
  };

  const follow = (teamId: string) => {
    cancels.get(teamId)?.();
    cancels.delete(teamId);
    const path = toTeamPath(teamId);
    const team = store.get<StoredTeam>(path);
    if (!team) return;
    const quest = readQuest(store, team.questId);
    if (isShortOfMembers(team, quest)) {
      // Without a start, the team waits again and others find it. This write calls `follow` again.
      store.update(path, { timeStarted: deleteField(), timeEnded: deleteField() });
      return;
    }
    const next = getNextMoment(team, quest);
    if (next === undefined) return;
    // This write calls `follow` again.
    if (next <= clock.now()) moveOn(teamId, team, next);
    else
      cancels.set(
        teamId,
        clock.at(next, () => follow(teamId)),
      );
  };

  const followAll = () => {
    for (const { id } of listTeams(store)) follow(id);
  };
  onWritten(services, 'quest_teams', ({ ids: [teamId = ''] }) => follow(teamId));
  store.watchLoads(followAll);
  followAll();
}
