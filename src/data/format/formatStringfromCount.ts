/*
 * Shortens counts above a thousand or a million; 1500 gives "2k", or "1.5k" with one decimal.
 */
import { toRounded } from './toRounded';

/** "1000", "1k", "2m". */
export function formatStringfromCount(count: number, decimals = 0): string {
  if (count > 1_000_000) {
    return `${toRounded(count, 1_000_000, decimals)}m`;
  }
  return count > 1000 ? `${toRounded(count, 1000, decimals)}k` : String(count);
}
