/*
 * Tells how long something still runs, in the largest unit that fits, or that it has ended.
 */
import { formatMonthDay } from './formatMonthDay';
import { formatPluralString } from './formatPluralString';
import { getIsOnSameDay } from './getIsOnSameDay';
import { DAY, HOUR, MINUTE } from './milliseconds';

export function formatTimeLeft(end: Date): string {
  const now = new Date();
  const left = end.getTime() - now.getTime();
  if (left < 0) {
    // Only the past needs the calendar: an end earlier today has no date in its text.
    return getIsOnSameDay(end, now) ? 'Ended today' : `Ended ${formatMonthDay(end)}`;
  }
  if (left < HOUR) {
    return `${formatPluralString(Math.round(left / MINUTE), 'minute')} left`;
  }
  if (left < DAY) {
    // Rounded to the nearest unit, not down: 90 minutes read "2 hours left", and 80 minutes "1
    // hour left".
    return `${formatPluralString(Math.round(left / HOUR), 'hour')} left`;
  }
  return `${formatPluralString(Math.round(left / DAY), 'day')} left`;
}
