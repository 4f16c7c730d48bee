/*
 * Draws a whole number as SVG strokes, one path per digit, scaled to the wanted height and
 * centered on the origin.
 */
import { group, line } from '../scenes/svg/shapes';

// Digits are drawn, since these pictures can't embed a font. Each is 20 wide and 32 high.
const DIGITS = [
  'M10 0C17 0 20 6 20 16S17 32 10 32 0 26 0 16 3 0 10 0Z',
  'M3 7L12 0V32',
  'M1 8C1 3 5 0 10 0S19 3 19 9C19 17 2 22 1 32H19',
  'M2 3C6 0 18-1 18 8 18 14 12 15 8 15 13 15 19 17 19 23 19 33 5 33 1 28',
  'M14 32V0L0 22H20',
  'M18 0H4L3 14C8 10 19 11 19 21 19 33 5 34 1 28',
  'M16 0C6 6 1 14 1 22 1 28 5 32 10 32S19 28 19 22 15 13 10 13 2 17 1 22',
  'M1 0H19C12 10 8 20 7 32',
  'M10 15C4 15 2 11 2 7.500 2 3 5 0 10 0S18 3 18 7.500C18 11 16 15 10 15 4 15 0 18 0 23.500S4 32 10 32 20 29 20 23.500 16 15 10 15Z',
  'M4 32C14 26 19 18 19 10 19 4 15 0 10 0S1 4 1 10 5 19 10 19 18 15 19 10',
] as const;

/** The middle of the number is at 0 0. */
export function drawNumber(value: number, height: number, color: string, width = 6): string {
  // A character that isn't a digit, such as a minus sign, becomes an empty path but still takes up
  // a slot.
  const digits = [...String(value)].map((digit) => DIGITS[Number(digit)] ?? '');
  const pitch = 20 + width + 3;
  // The translate acts before the scale. Two digits at width 6 span 49 units, so they shift left
  // by 24.5; a height of 48 then enlarges them by 1.5.
  return group(
    `scale(${Math.round((height / 32) * 1000) / 1000}) translate(${-(digits.length * pitch - width - 3) / 2} -16)`,
    digits.map((path, index) => group(`translate(${index * pitch})`, line(path, color, width))).join(''),
  );
}
