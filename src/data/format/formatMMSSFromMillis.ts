/*
 * Writes minutes and seconds without ever carrying into hours; part seconds are dropped, so 5,999
 * ms reads "0:05".
 */
import { formatTimeZero } from './formatTimeZero';

/** "0:05", "75:00" */
export function formatMMSSFromMillis(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${formatTimeZero(seconds % 60)}`;
}
