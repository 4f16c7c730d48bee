import { DAY } from '@/format/durations';
import { getTimeForUserInMillis, type TimeOwner } from '@/format/timeZones';

export const getYearForUser = (instant: number, owner: TimeOwner): number =>
  new Date(getTimeForUserInMillis(instant, owner)).getUTCFullYear();

/** The new year has nothing to look back on yet, so January still reviews the year before. */
export const getReviewedYear = (now: number, owner: TimeOwner = {}): number =>
  getYearForUser(now - 31 * DAY, owner);
