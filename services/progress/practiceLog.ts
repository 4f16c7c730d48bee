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
  /** The number of the day in the owner's own time zone. */
  day: number;
}

export interface PracticeLog {
  rows: LogRow[];
  /** From Monday to Sunday, in the owner's own time zone. */
  thisWeek: LogRow[];
  today: number;
}

const playedDays = (rows: readonly LogRow[]): Set<number> =>
  new Set(rows.filter(({ isStreakSaver }) => !isStreakSaver).map(({ day }) => day));

/** Leaves out frozen days. */
export const countDays = (rows: readonly LogRow[]): number => playedDays(rows).size;

/** Days and weeks follow the user's own time zone. */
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

/** The log entry for a frozen day, dated at noon in the player's own time zone. */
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

/** Frozen days keep a streak going without adding to it, and today doesn't break it before the day is over. */
export function getStreak({ rows, today }: PracticeLog): number {
  const logged = new Set(rows.map(({ day }) => day));
  const played = playedDays(rows);
  let streak = 0;
  for (let day = logged.has(today) ? today : today - 1; logged.has(day); day--) {
    if (played.has(day)) streak++;
  }
  return streak;
}

/** A frozen day may also connect earlier streaks. */
function getLongestStreak({ rows }: PracticeLog): number {
  const logged = new Set(rows.map(({ day }) => day));
  const played = playedDays(rows);
  let longest = 0;
  let streak = 0;
  for (const day of [...logged].sort((a, b) => a - b)) {
    streak = (logged.has(day - 1) ? streak : 0) + Number(played.has(day));
    longest = Math.max(longest, streak);
  }
  return longest;
}

/** `streakCount` is the longest streak ever, not the current one. */
export function noteStreak(store: DocumentStore, now: number, uid: string): void {
  const { streakCount = 0 } = store.get<StoredUser>(`users/${uid}`) ?? {};
  const streak = getLongestStreak(readPracticeLog(store, now, uid, 'user_studios_played'));
  if (streak > streakCount) store.update(`users/${uid}`, { streakCount: streak });
}
