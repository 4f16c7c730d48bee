import type { IconName } from './ICON_SVG';

/** Icons without a size in their name that are mostly shown smaller than the others. */
const smaller: Partial<Record<IconName, number>> = {
  CalendarSimple: 24,
  Checkmark: 24,
  List: 24,
  Moon: 20,
  Wrench: 24,
};

/** Side of the square, in points, that an icon is drawn for. */
export function getIconSquare(icon: IconName): number {
  if (icon.endsWith('_XS')) return 20;
  return /_S(_|$)/.test(icon) ? 24 : (smaller[icon] ?? 32);
}
