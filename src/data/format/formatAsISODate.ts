import { formatTimeZero } from './formatTimeZero';

/** "2024-01-05", the local day */
export function formatAsISODate(date: Date): string {
  const year = String(date.getFullYear()).padStart(4, '0');
  return `${year}-${formatTimeZero(date.getMonth() + 1)}-${formatTimeZero(date.getDate())}`;
}
