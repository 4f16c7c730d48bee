/** "999", "1K", "2M", always rounded down. */
export function formatNumberToStringRounded(count: number): string {
  // Negative counts and those from a thousand million on are written in full.
  if (count < 1000 || count >= 1_000_000_000) {
    return String(count);
  }
  // Rounding down never claims more than was reached: 999,999 gives "999K", not "1M".
  return count < 1_000_000 ? `${Math.floor(count / 1000)}K` : `${Math.floor(count / 1_000_000)}M`;
}
