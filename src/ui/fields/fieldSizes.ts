import { Font } from '@/theme/Font';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';

/** Height of a text field with one line, for fields of other kinds beside it. */
export const FIELD_HEIGHT = Font.Body2.Line + 2 * Space.S + 2;

/** Extends the touch area of a text field to a finger's size. Its text stays where it is. */
export function extendField(lineHeight: number) {
  const space = Math.max(0, (FINGER - lineHeight) / 2);
  return { minHeight: lineHeight + 2 * space, paddingVertical: space, marginVertical: -space };
}
