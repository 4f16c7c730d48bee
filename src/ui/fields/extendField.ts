import { FINGER } from '@/theme/FINGER';

/** Extends the touch area of a text field to a finger's size. Its text stays where it is. */
export function extendField(lineHeight: number) {
  const space = Math.max(0, (FINGER - lineHeight) / 2);
  return { minHeight: lineHeight + 2 * space, paddingVertical: space, marginVertical: -space };
}
