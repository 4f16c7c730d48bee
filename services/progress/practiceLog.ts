import { DAY } from '@/format/durations';
import {
  actualDayForUser,
  getTimeForUserInMillis,
  getTimeZoneUsedForStudio,
  getWeekForUser,
  type TimeOwner,
  toPresentClock,
} from '@/format/timeZones';
import type { DocumentData } from '@/platform/database/Database';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredLogRow, StoredUser } from '../records';

interface LogRow extends StoredLogRow {
  /** The number of the day on the owner's own calendar. */
  day: number;
}

interface PracticeLog {
  rows: LogRow[];
  /** Those of the owner's current week, Monday to Sunday. */
  thisWeek: LogRow[];
  today: number;
}

const playedDays = (rows: readonly LogRow[]): Set<number> =>
  new Set(rows.filter(({ isStreakSaver }) => !isStreakSaver).map(({ day }) => day));

/** Frozen days don't count. */
export const countDays = (rows: readonly LogRow[]): number => playedDays(rows).size;

/** The studios that a user has played or listened to, by the days and weeks of the user's own calendar. */
export function readPracticeLog(
  store: DocumentStore,
  now: number,
  uid: string,
  log: 'user_studios_played' | 'user_studios_listened',
): PracticeLog {
  const owner: TimeOwner = store.get<TimeOwner>(`users/${uid}`) ?? {};
  const here = toPresentClock(owner);
  const toDay = (instant: number, clock: TimeOwner, timeZone?: string) =>
    Date.parse(actualDayForUser(instant, clock, timeZone)) / DAY;
  const rows = store
    .all<StoredLogRow>(`users/${uid}/${log}`)
    .map(({ data }) => ({ ...data, day: toDay(data.timeCreated.getTime(), owner, data.timeZone) }));
  const week = getWeekForUser(now, here);
  return {
    rows,
    thisWeek: rows.filter(({ timeCreated }) => getWeekForUser(timeCreated.getTime(), here) === week),
    today: toDay(now, here),
  };
}

/** The entry that makes up for a missed day, at noon on the player's own clock. */
export function toFreeze(
  uid: string,
  day: number,
  owner: TimeOwner & Pick<StoredUser, 'goalCount'>,
): { path: string; data: DocumentData } {
  const here = toPresentClock(owner);
  const noon = (day + 0.5) * DAY;
  const instant = noon - (getTimeForUserInMillis(noon, here) - noon);
  const row: StoredLogRow = {
    studioId: '',
    authorId: uid,
    isStreakSaver: true,
    totalMinutes: 0,
    xpCount: 0,
    timeCreated: new Date(instant),
    timeZone: getTimeZoneUsedForStudio(instant, here) ?? '',
    goalCount: owner.goalCount ?? -1,
  };
  const date = new Date(noon).toISOString().slice(0, 10);
  return { path: `users/${uid}/user_studios_played/freeze-${date}`, data: { ...row } };
}

/** Days in a row up to today. A frozen day joins its neighbours without counting, and today isn't over yet. */
export function getStreak({ rows, today }: PracticeLog): number {
  const logged = new Set(rows.map(({ day }) => day));
  const played = playedDays(rows);
  let streak = 0;
  for (let day = logged.has(today) ? today : today - 1; logged.has(day); day--) {
    if (played.has(day)) streak++;
  }
  return streak;
}

/** Keeps the longest streak of all time. */
export function noteStreak(store: DocumentStore, now: number, uid: string): void {
  const { streakCount = 0 } = store.get<StoredUser>(`users/${uid}`) ?? {};
  const streak = getStreak(readPracticeLog(store, now, uid, 'user_studios_played'));
  if (streak > streakCount) store.update(`users/${uid}`, { streakCount: streak });
}
