import { formatPluralString } from './formatPluralString';

/** "1 hour 30 minutes", "1 month". Counted on the UTC calendar: the same length reads the same everywhere. */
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
