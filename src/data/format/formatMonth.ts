/*
 * Names the month on the device's calendar; an invalid date gives an empty text.
 */
import type { Instant } from './Instant';
import { MONTHS } from './MONTHS';

export function formatMonth(instant: Instant): string {
  return MONTHS[new Date(instant).getMonth()] ?? '';
}
