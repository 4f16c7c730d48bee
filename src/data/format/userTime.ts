import { formatTimeZero } from './formatTimeZero';
import { getTimezoneFromOffset } from './getTimezoneFromOffset';
import { getTimezoneOffset } from './getTimezoneOffset';
import { DAY } from './milliseconds';

/** Whose clock counts: the owner of a practice log, who may live far from the one who looks at it. */
export interface TimeOwner {
  timeZone?: string | null;
  defaultTimeZone?: string | null;
  /** Milliseconds behind UTC, as it was when stored. */
  userTimeOffset?: number | null;
}

/**
 * The place where the owner lives now, whatever zone is the default: today and the weeks of a log follow its clock.
 */
export const toPresentClock = ({ timeZone, userTimeOffset }: TimeOwner): TimeOwner => ({
  timeZone,
  userTimeOffset,
});

interface UserClock {
  timeZone: string | null;
  /** Milliseconds ahead of UTC. */
  offset: number;
}

/**
 * A studio keeps the zone in which it was played. Without one its owner's zones count, and only then the
 * stored offset, which says nothing about summer time.
 */
function getClock(instant: number, owner: TimeOwner, studioTimeZone?: string | null): UserClock {
  const { defaultTimeZone, timeZone, userTimeOffset } = owner;
  for (const zone of [studioTimeZone, defaultTimeZone, timeZone, getTimezoneFromOffset(userTimeOffset)]) {
    const offset = getTimezoneOffset(zone, instant);
    if (zone && offset !== null) {
      return { timeZone: zone, offset };
    }
  }
  return { timeZone: null, offset: -(userTimeOffset || 0) };
}

/** The zone on whose clock a studio's time is shown; null when only an offset is known, or nothing. */
export function getTimeZoneUsedForStudio(
  instant: number,
  owner: TimeOwner,
  studioTimeZone?: string | null,
): string | null {
  return getClock(instant, owner, studioTimeZone).timeZone;
}

/** The moment shifted so that its UTC fields read as the user's own calendar and clock. */
export function getTimeForUserInMillis(
  instant: number,
  owner: TimeOwner,
  studioTimeZone?: string | null,
): number {
  return instant + getClock(instant, owner, studioTimeZone).offset;
}

/** The user's own day, as "2024-03-03". */
export function actualDayForUser(instant: number, owner: TimeOwner, studioTimeZone?: string | null): string {
  const date = new Date(getTimeForUserInMillis(instant, owner, studioTimeZone));
  return [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()].map(formatTimeZero).join('-');
}

const WEEK = 7 * DAY;
/** 5 January 1970, from which the weeks are counted. */
const FIRST_MONDAY = 4 * DAY;

/** The running number of the user's own week, Monday to Sunday. */
export function getWeekForUser(instant: number, owner: TimeOwner): number {
  return Math.floor((getTimeForUserInMillis(instant, owner) - FIRST_MONDAY) / WEEK);
}

/** The UTC midnight of that week's Monday: its UTC fields are the date. */
export function getMondayOfWeek(week: number): number {
  return FIRST_MONDAY + week * WEEK;
}

/** The moment at which the user's current week began, or one some weeks away. */
export function mondayForUser(weeks: number, owner: TimeOwner, now: number = Date.now()): number {
  const midnight = getMondayOfWeek(getWeekForUser(now, owner) + weeks);
  // Clocks may change between now and then, so the offset is that of the Monday.
  return midnight - getClock(midnight - getClock(now, owner).offset, owner).offset;
}
