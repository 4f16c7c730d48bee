import { DAY } from './milliseconds';

/** How many calendar days ago the date's day was: 0 today, 1 yesterday. */
export function getDaysAgo(date: Date): number {
  const now = new Date();
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  return (today - Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())) / DAY;
}
