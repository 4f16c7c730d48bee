/** Halves go up on every engine; `toFixed` alone leaves that open. */
export function toRounded(count: number, unit: number, decimals: number): string {
  const scale = 10 ** decimals;
  return (Math.round((count * scale) / unit) / scale).toFixed(decimals);
}
