/** A `share` of 0 gives the first colour, and 1 the second. Both are #rrggbb. */
export function mix(first: string, second: string, share: number): string {
  const channel = (color: string, index: number) =>
    Number.parseInt(color.slice(1 + index * 2, 3 + index * 2), 16);
  return `#${[0, 1, 2]
    .map((index) => Math.round(channel(first, index) * (1 - share) + channel(second, index) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
}

// All drawings share one light: warm from the upper left, with violet shadows.
export const shaded = (color: string, share = 0.26) => mix(color, '#2b1650', share);
export const lit = (color: string, share = 0.2) => mix(color, '#ffeccb', share);
