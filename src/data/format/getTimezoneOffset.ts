import { IANAZone } from 'luxon';
import { MINUTE } from './milliseconds';

/** Milliseconds by which the zone's clocks are ahead of UTC at that moment; null without a known zone. */
export function getTimezoneOffset(
  timeZone: string | null | undefined,
  instant: number = Date.now(),
): number | null {
  const zone = IANAZone.create(timeZone ?? '');
  return zone.isValid && Number.isFinite(instant) ? zone.offset(instant) * MINUTE : null;
}
