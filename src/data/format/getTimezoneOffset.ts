import { IANAZone } from 'luxon';
import { MINUTE } from './milliseconds';

/** Clocks change at these steps only. */
const STEP = 15 * MINUTE;

/** By zone and step: the device takes its time to tell, and a practice log asks for hundreds. */
const known = new Map<string, number>();

/** Milliseconds by which the zone's clocks are ahead of UTC at that moment; null without a known zone. */
export function getTimezoneOffset(
  timeZone: string | null | undefined,
  instant: number = Date.now(),
): number | null {
  const key = `${timeZone} ${Math.floor(instant / STEP)}`;
  const offset = known.get(key);
  if (offset !== undefined) return offset;
  const zone = IANAZone.create(timeZone ?? '');
  if (!zone.isValid || !Number.isFinite(instant)) return null;
  known.set(key, zone.offset(instant) * MINUTE);
  return known.get(key) ?? null;
}
