import { formatMonthDay } from './formatMonthDay';
import { formatTimeMedian } from './formatTimeMedian';
import { getDaysAgo } from './getDaysAgo';
import { WEEKDAY } from './WEEKDAY';

/** For chats: "9:05 am" today, "Mon" for the two days before, else "Jan 5". */
export function formatDayTime(date: Date): string {
  const daysAgo = getDaysAgo(date);
  if (daysAgo === 0) {
    return formatTimeMedian(date);
  }
  return daysAgo === 1 || daysAgo === 2 ? (WEEKDAY[date.getDay()] ?? '') : formatMonthDay(date);
}
