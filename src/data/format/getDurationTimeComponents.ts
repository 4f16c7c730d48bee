/*
 * Splits the span between two dates into parts; `start` has to be the earlier one, as it is
 * subtracted from `end`.
 */
import {
  type DurationTimeComponents,
  getDurationTimeComponentsFromMs,
} from './getDurationTimeComponentsFromMs';

export function getDurationTimeComponents(start: Date, end: Date): DurationTimeComponents {
  return getDurationTimeComponentsFromMs(end.getTime() - start.getTime());
}
