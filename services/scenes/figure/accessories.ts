import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line } from '../svg/shapes';

type Accessory = (shift: number) => string;

const spectacles =
  (frame: string, radius: number, width: number): Accessory =>
  (shift) =>
    [-20, 20]
      .map((x) =>
        ellipse(
          [x + shift, 3],
          radius,
          radius,
          '#cfe8ff',
          `fill-opacity=".1" stroke="${frame}" stroke-width="${width}"`,
        ),
      )
      .join('') +
    line(
      `M${shift - 20 + radius} 1q${20 - radius}-5 ${40 - 2 * radius} 0M${shift - 20 - radius} 1L-47-2M${shift + 20 + radius} 1L47-2`,
      frame,
      width,
    );

/** Drawn over the face and the hair, relative to the middle of the head. */
export const ACCESSORIES: Readonly<Record<string, Accessory>> = {
  glasses: spectacles('#3a2b46', 16.5, 3),
  accessories_back_to_school_2025_glasses: spectacles('#d9622f', 17, 4.6),
  earrings_hoop: () =>
    [-49, 49].map((x) => ellipse([x, 27], 7, 9, 'none', 'stroke="#fbd76e" stroke-width="3.600"')).join(''),
  headphones: () =>
    line('M-55 0C-62-92 62-92 55 0', '#3a3f6b', 10) +
    line('M-48-34C-34-74 20-78 38-50', lit('#3a3f6b', 0.4), 3) +
    [-1, 1]
      .map(
        (side) =>
          box([side * 55 - 11, -14], 22, 42, gradient('#ff9ed2', shaded('#e8697b', 0.1)), 10) +
          box([side * 47 - 5, -8], 10, 30, '#3a3f6b', 5),
      )
      .join(''),
};
