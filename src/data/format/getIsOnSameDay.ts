/*
 * Compares two dates by the text `formatAsISODate` gives for each, and so by its idea of a day.
 */
import { formatAsISODate } from './formatAsISODate';

export function getIsOnSameDay(a: Date, b: Date): boolean {
  return formatAsISODate(a) === formatAsISODate(b);
}
