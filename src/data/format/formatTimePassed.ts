import { formatDate } from './formatDate';
import { DAY, HOUR, MINUTE } from './milliseconds';

/** "Just now", "12m ago", "5h ago", "1d ago", then the plain date. The suffix is "ago" where one is wanted. */
export function formatTimePassed(date: Date, suffix = ''): string {
  const age = Date.now() - date.getTime();
  const end = suffix && ` ${suffix}`;
  if (age > 2 * DAY) {
    return formatDate(date);
  }
  if (age > DAY) {
    return `1d${end}`;
  }
  if (age > HOUR) {
    return `${Math.round(age / HOUR)}h${end}`;
  }
  // The device's clock may be behind the server's, which puts the date ahead.
  const minutes = Math.round(age / MINUTE);
  return minutes <= 0 ? 'Just now' : `${minutes}m${end}`;
}
