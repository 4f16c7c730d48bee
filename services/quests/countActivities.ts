import {
  type QuestActivity,
  type QuestActivityMetadata,
  QuestActivityType,
} from '@/data/quests/contract/QuestActivity';
import { QuestEndReason, QuestObjectiveType } from '@/data/quests/contract/quests';
import { isDefined } from '@/format/values';
import { fromTenths, toTenths } from '../progress/xpRules';
import type { Services } from '../Services';
import { onStudioActivity } from '../triggers/activities';
import { endTeam } from './moveTeams';
import { findCurrentTeam, type StoredTeam, toTeamPath } from './teams';

export type StoredActivity = Omit<QuestActivity, 'id' | 'teamId' | 'timeCreated'> & { timeCreated: Date };

/** Adds something to a team's feed that is no studio activity. */
export const noteActivity = (
  { store, clock }: Pick<Services, 'store' | 'clock'>,
  teamId: string,
  userId: string,
  type: QuestActivityType,
): string =>
  store.add(`${toTeamPath(teamId)}/activities`, {
    userId,
    type,
    metadata: {},
    timeCreated: clock.date(),
  } satisfies StoredActivity);

type Counted = Pick<StoredActivity, 'type' | 'metadata'>;

const { StudioPlay, StudioListen, BouquetUsed, FireworkUsed, PotionUsed } = QuestActivityType;

const ifType = (...types: QuestActivityType[]) => {
  return (count: (figures: QuestActivityMetadata) => number) =>
    ({ type, metadata = {} }: Counted) =>
      types.includes(type) ? count(metadata) : 0;
};
const getXp = ({ xp }: QuestActivityMetadata) => xp ?? 0;
const getCount = ({ count = 0 }: QuestActivityMetadata) => count;

/** What an activity adds to each type of goal. */
const WORTH: Readonly<Record<QuestObjectiveType, (activity: Counted) => number>> = {
  [QuestObjectiveType.XP]: ifType(StudioPlay, StudioListen)(getXp),
  [QuestObjectiveType.PlayerXp]: ifType(StudioPlay)(getXp),
  [QuestObjectiveType.ListenerXp]: ifType(StudioListen)(getXp),
  [QuestObjectiveType.StudiosVisits]: ifType(StudioListen)(() => 1),
  [QuestObjectiveType.BouquetUse]: ifType(BouquetUsed)(getCount),
  [QuestObjectiveType.FireworkUse]: ifType(FireworkUsed)(getCount),
  [QuestObjectiveType.PotionUse]: ifType(PotionUsed)(getCount),
};

/** `earlier` is the previous state of the same activity, which is subtracted. */
export function addProgress(
  progress: StoredTeam['progress'],
  activity: Counted,
  earlier?: Counted,
): StoredTeam['progress'] {
  return Object.fromEntries(
    Object.entries(progress).map(([key, entry]) => {
      const worth = WORTH[entry.type];
      const gain = worth(activity) - (earlier ? worth(earlier) : 0);
      // Adds whole numbers, since sums of tenths would pick up rounding errors.
      return [key, { ...entry, current: toTenths(fromTenths(entry.current) + fromTenths(gain)) }];
    }),
  );
}

/** Figures of this quest only: the studio may have been open before it began. */
const addFigures = (
  { totalMinutes = 0, xp, count = 0 }: QuestActivityMetadata = {},
  added: QuestActivityMetadata,
): QuestActivityMetadata => ({
  ...(added.totalMinutes !== undefined && { totalMinutes: totalMinutes + added.totalMinutes }),
  ...(isDefined(added.xp) && { xp: toTenths(fromTenths(xp ?? 0) + fromTenths(added.xp)) }),
  ...(added.count !== undefined && { count: count + added.count }),
});

const isComplete = (progress: StoredTeam['progress']): boolean =>
  Object.values(progress).every(({ current, target }) => current >= target);

/** Adds what members do in studios to their team's feed, and to the goals of the running quest. */
export function countActivities(services: Services): void {
  const { store, clock, events } = services;
  onStudioActivity(events, ({ id, type, userId, metadata: studio, added }) => {
    const team = findCurrentTeam(store, userId);
    if (!team?.data.isStarted) return;
    const path = `${toTeamPath(team.id)}/activities/${id}`;
    const earlier = store.get<StoredActivity>(path);
    const metadata = { ...studio, ...addFigures(earlier?.metadata, added) };
    const timeCreated = clock.date();
    store.set(path, { ...earlier, type, userId, metadata, timeCreated });
    const progress = addProgress(team.data.progress, { type, metadata }, earlier);
    store.update(toTeamPath(team.id), { progress });
    if (isComplete(progress)) endTeam(services, team.id, QuestEndReason.Completed, timeCreated);
  });
}
