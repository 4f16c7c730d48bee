import { formatAsISODate } from './formatAsISODate';
import { formatTimeZero } from './formatTimeZero';

/** "2024-01-05T17:04:09", local time without a zone */
export function formatAsISODateTime(date: Date): string {
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(formatTimeZero).join(':');
  return `${formatAsISODate(date)}T${time}`;
}
