/*
 * Tells when something starts, trying the same day first, then the past, then the days to come.
 */
import { formatMonthDay } from './formatMonthDay';
import { formatPluralString } from './formatPluralString';
import { getIsOnSameDay } from './getIsOnSameDay';
import { DAY } from './milliseconds';

export function formatStartingDate(start: Date): string {
  const now = new Date();
  // This must come before the comparison with now, or a start earlier today would read "Started".
  if (getIsOnSameDay(start, now)) {
    return 'Starts today';
  }
  if (start < now) {
    return `Started ${formatMonthDay(start)}`;
  }
  // A start 10 hours ahead but tomorrow rounds to 0 days, which is raised to 1; 36 hours give 2.
  const days = Math.round((start.getTime() - now.getTime()) / DAY);
  return `Starts in ${formatPluralString(Math.max(days, 1), 'day')}`;
}
