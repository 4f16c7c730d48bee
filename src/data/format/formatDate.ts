import { formatMonth } from './formatMonth';
import type { Instant } from './Instant';

/** "January 5" */
export function formatDate(instant: Instant): string {
  return `${formatMonth(instant)} ${new Date(instant).getDate()}`;
}
