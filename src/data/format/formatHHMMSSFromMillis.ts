/*
 * Cuts a length into parts, folds the days into the hours and joins what is left as two-digit
 * numbers.
 */
import { formatTimeZero } from './formatTimeZero';
import { getDurationTimeComponentsFromMs } from './getDurationTimeComponentsFromMs';

/** A running clock: "00:05", "59:59", "01:00:00". Before it runs, "00:00:00". */
export function formatHHMMSSFromMillis(milliseconds?: number | null): string {
  // This catches null, undefined, 0 and NaN as well as negative lengths.
  if (!milliseconds || milliseconds < 0) {
    return '00:00:00';
  }
  const { days, hours, minutes, seconds } = getDurationTimeComponentsFromMs(milliseconds);
  // There is no field for days: 90,000,000 ms is 1 day and 1 hour, which reads "25:00:00".
  const allHours = days * 24 + hours;
  return [...(allHours > 0 ? [allHours] : []), minutes, seconds].map(formatTimeZero).join(':');
}
