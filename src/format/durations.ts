import { formatPluralString, formatStringfromCount, formatTimeZero } from './numbers';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export interface DurationTimeComponents {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

export function getDurationTimeComponentsFromMs(milliseconds: number): DurationTimeComponents {
  const seconds = Math.floor(milliseconds / 1000);
  return {
    days: Math.floor(seconds / 86_400),
    hours: Math.floor(seconds / 3600) % 24,
    minutes: Math.floor(seconds / 60) % 60,
    seconds: seconds % 60,
  };
}

export function getDurationTimeComponents(start: Date, end: Date): DurationTimeComponents {
  return getDurationTimeComponentsFromMs(end.getTime() - start.getTime());
}

/** "1 hour 30 minutes", "1 month". Uses the UTC calendar, so that the same length always reads the same. */
export function formatDuration(milliseconds: number): string {
  const end = new Date(Math.max(0, milliseconds));
  const counts: [string, number][] = [
    ['year', end.getUTCFullYear() - 1970],
    ['month', end.getUTCMonth()],
    ['day', end.getUTCDate() - 1],
    ['hour', end.getUTCHours()],
    ['minute', end.getUTCMinutes()],
    ['second', end.getUTCSeconds()],
  ];
  return counts
    .filter(([, count]) => count > 0)
    .map(([unit, count]) => formatPluralString(count, unit))
    .join(' ');
}

/** "00:05", "59:59", "01:00:00", and "00:00:00" before the clock starts. */
export function formatHHMMSSFromMillis(milliseconds?: number | null): string {
  if (!milliseconds || milliseconds < 0) {
    return '00:00:00';
  }
  const { days, hours, minutes, seconds } = getDurationTimeComponentsFromMs(milliseconds);
  const allHours = days * 24 + hours;
  return [...(allHours > 0 ? [allHours] : []), minutes, seconds].map(formatTimeZero).join(':');
}

/** "0:05", "75:00" */
export function formatMMSSFromMillis(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${formatTimeZero(seconds % 60)}`;
}

/** "45m", "5h 12m", "150h", "2k h" */
export function formatHHMMfromMins(totalMinutes: number): string {
  if (totalMinutes < 0) {
    return '';
  }
  // A sum of fractions may be a hair below its whole minute.
  const wholeMinutes = Math.floor(totalMinutes + 1e-6);
  const hours = Math.floor(wholeMinutes / 60);
  const minutes = wholeMinutes % 60;
  if (hours > 1000) {
    return `${formatStringfromCount(hours)} h`;
  }
  if (hours > 100) {
    return `${hours}h`;
  }
  return hours > 0 ? `${hours}h ${minutes}m` : `${minutes}m`;
}
