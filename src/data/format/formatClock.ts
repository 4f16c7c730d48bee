import { formatTimeZero } from './formatTimeZero';

export function formatClock(hour: number, minute: number): string {
  return `${hour % 12 || 12}:${formatTimeZero(minute)} ${hour < 12 ? 'am' : 'pm'}`;
}
