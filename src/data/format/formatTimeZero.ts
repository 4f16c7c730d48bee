/**
 * Pads a count from 0 to 9 to two digits; longer ones, such as 2024, stay whole.
 */
export function formatTimeZero(count: number): string {
  return count < 10 ? `0${count}` : String(count);
}
