import { formatMonthDay } from './formatMonthDay';
import { getDaysAgo } from './getDaysAgo';

/** For notifications: "Today", else "Jan 5". */
export function formatNotifTime(date: Date): string {
  return getDaysAgo(date) === 0 ? 'Today' : formatMonthDay(date);
}
