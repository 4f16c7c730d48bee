/*
 * Writes a moment as month and day on the UTC calendar, wherever the device is.
 */
import type { Instant } from './Instant';
import { MONTHS } from './MONTHS';

export function formatDateUTC(instant: Instant): string {
  const date = new Date(instant);
  return `${MONTHS[date.getUTCMonth()]} ${date.getUTCDate()}`;
}
