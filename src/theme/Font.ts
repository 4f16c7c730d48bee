/*
 * Builds the text styles for the device at hand. The device's size class picks one column out of
 * the table, and Font keeps only the numbers of that column under each style's name. This happens
 * once, when the module loads, so the styles stay fixed while the app runs.
 */
import { type DeviceSizeClass, deviceSizeClass } from './deviceSize';
import { type FontFamily, fontFamilies } from './fontFamilies';

const { title, body, bodyBold } = fontFamilies;

/**
 * The order is binding: `columns` refers to these places by index.
 */
type PerClass = readonly [XL: number, L: number, M: number, small: number];

/**
 * `as const` keeps the family and number literals, and `satisfies` checks that each list has
 * exactly four values; a shorter one would give undefined on some devices.
 */
const scale = {
  H0: { family: title, size: [82, 62, 58, 52], line: [112, 82, 62, 72], margin: [46, 36, 36, 32] },
  H1: { family: title, size: [40, 32, 32, 28], line: [48, 38, 38, 34], margin: [20, 16, 16, 14] },
  H2: { family: title, size: [32, 24, 24, 22], line: [38, 28, 28, 26], margin: [16, 12, 12, 11] },
  H3: { family: title, size: [24, 20, 20, 18], line: [28, 24, 24, 21], margin: [12, 10, 10, 9] },
  H4: { family: title, size: [20, 18, 18, 16], line: [24, 21, 21, 19], margin: [10, 9, 9, 8] },
  H5: { family: title, size: [18, 16, 16, 14], line: [24, 21, 21, 16], margin: [9, 8, 8, 7] },
  H6: { family: title, size: [14, 14, 14, 14], line: [18, 18, 18, 18], margin: [7, 7, 7, 7] },
  Body1: { family: body, size: [20, 18, 18, 16], line: [28, 25, 25, 22], margin: [20, 18, 18, 16] },
  Body2: { family: body, size: [18, 16, 16, 14], line: [24, 22, 22, 21], margin: [18, 16, 16, 14] },
  Desc1: { family: body, size: [16, 14, 14, 12], line: [24, 21, 20, 18], margin: [16, 14, 14, 12] },
  Desc2: { family: body, size: [14, 12, 12, 10], line: [21, 18, 18, 15], margin: [14, 12, 12, 10] },
  Desc3: { family: bodyBold, size: [10, 10, 10, 10], line: [15, 15, 15, 15], margin: [10, 10, 8, 6] },
  Button1: { family: title, size: [20, 18, 18, 16], line: [20, 18, 18, 15], margin: [14, 12, 12, 10] },
  Button2: { family: title, size: [18, 16, 16, 14], line: [18, 16, 16, 14], margin: [14, 12, 12, 10] },
  Button3: { family: title, size: [16, 14, 14, 12], line: [16, 14, 14, 12], margin: [14, 12, 12, 10] },
  Overline: { family: bodyBold, size: [14, 12, 12, 10], line: [14, 12, 12, 10], margin: [7, 6, 6, 5] },
} as const satisfies Record<string, { family: FontFamily; size: PerClass; line: PerClass; margin: PerClass }>;

/**
 * Comes from the table's keys, so a new row is a new font type without further changes.
 */
export type FontType = keyof typeof scale;

type FontEntry = {
  readonly Family: FontFamily;
  readonly Size: number;
  readonly Line: number;
  /** Bottom margin, applied only on request. */
  readonly Margin: number;
};

/**
 * Has to follow the order of PerClass, or a device gets the sizes of another class.
 */
const columns: Record<DeviceSizeClass, 0 | 1 | 2 | 3> = { XL: 0, L: 1, M: 2, small: 3 };
const column = columns[deviceSizeClass];

export const Font = Object.fromEntries(
  Object.entries(scale).map(([name, { family, size, line, margin }]) => [
    name,
    { Family: family, Size: size[column], Line: line[column], Margin: margin[column] },
  ]),
) as Readonly<Record<FontType, FontEntry>>;
