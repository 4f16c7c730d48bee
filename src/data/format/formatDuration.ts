import { DateTime, type DurationUnit } from 'luxon';
import { formatPluralString } from './formatPluralString';

const DURATION_UNITS = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const satisfies DurationUnit[];

/** "1 hour 30 minutes", "1 month". Counted on the UTC calendar: the same length reads the same everywhere. */
export function formatDuration(milliseconds: number): string {
  const start = DateTime.fromMillis(0, { zone: 'utc' });
  const duration = start.plus(milliseconds).diff(start, [...DURATION_UNITS]);
  return DURATION_UNITS.map((unit) => ({ unit, count: Math.floor(duration.get(unit)) }))
    .filter(({ count }) => count > 0)
    .map(({ unit, count }) => formatPluralString(count, unit))
    .join(' ');
}
