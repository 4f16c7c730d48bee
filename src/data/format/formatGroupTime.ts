/*
 * Words a date by the calendar days since it, not by the hours passed: 11:50 pm already reads
 * "Yesterday" at midnight.
 */
import { formatMonthDay } from './formatMonthDay';
import { formatTimeMedian } from './formatTimeMedian';
import { getDaysAgo } from './getDaysAgo';

/** For groups: "9:05 am" today, "Yesterday", else "Jan 5". */
export function formatGroupTime(date: Date): string {
  const daysAgo = getDaysAgo(date);
  if (daysAgo === 0) {
    return formatTimeMedian(date);
  }
  // A date ahead gives a negative count and so also reads as month and day.
  return daysAgo === 1 ? 'Yesterday' : formatMonthDay(date);
}
