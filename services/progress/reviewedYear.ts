import { DAY } from '@/format/durations';
import { getTimeForUserInMillis, type TimeOwner } from '@/format/timeZones';

export const getYearForUser = (instant: number, owner: TimeOwner): number =>
  new Date(getTimeForUserInMillis(instant, owner)).getUTCFullYear();

/** All through January it is still the year before: the new one has nothing to look back on. */
export const getReviewedYear = (now: number, owner: TimeOwner = {}): number =>
  getYearForUser(now - 31 * DAY, owner);
