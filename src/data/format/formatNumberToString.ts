/** "1,000,005". From a thousand million on the digits stand plain. */
export function formatNumberToString(count: number): string {
  const digits = String(count);
  return count < 1000 || count >= 1_000_000_000 ? digits : digits.replace(/\B(?=(\d{3})+$)/g, ',');
}
