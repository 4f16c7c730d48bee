/*
 * Reads hour and minute in UTC, so that the text is the same on every device.
 */
import { formatClock } from './formatClock';

export function formatUTCTimeMedian(date: Date): string {
  return formatClock(date.getUTCHours(), date.getUTCMinutes());
}
