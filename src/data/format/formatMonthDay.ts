/*
 * Writes month and day on the device's calendar, so one moment may read differently in two zones.
 */
import type { Instant } from './Instant';
import { MONTHS_ABB } from './MONTHS_ABB';

/** "Jan 5" */
export function formatMonthDay(instant: Instant): string {
  const date = new Date(instant);
  return `${MONTHS_ABB[date.getMonth()]} ${date.getDate()}`;
}
