/*
 * Reads hour and minute off the device's clock and leaves the wording to `formatClock`.
 */
import { formatClock } from './formatClock';

/** "9:05 am" */
export function formatTimeMedian(date: Date): string {
  return formatClock(date.getHours(), date.getMinutes());
}
