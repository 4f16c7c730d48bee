/*
 * Puts the device's local year after whatever `formatDate` writes for the day.
 */
import { formatDate } from './formatDate';

/** "January 5, 2024" */
export function formatDateYear(date: Date): string {
  return `${formatDate(date)}, ${date.getFullYear()}`;
}
