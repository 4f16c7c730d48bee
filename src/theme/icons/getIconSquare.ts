import type { IconName } from './ICON_SVG';

/** Icons that are mostly used in small sizes although their names don't say so. */
const smaller: Partial<Record<IconName, number>> = {
  CalendarSimple: 24,
  Checkmark: 24,
  List: 24,
  Moon: 20,
  Wrench: 24,
};

/** Side of the square that an icon is drawn for, in points. */
export function getIconSquare(icon: IconName): number {
  if (icon.endsWith('_XS')) return 20;
  return /_S(_|$)/.test(icon) ? 24 : (smaller[icon] ?? 32);
}
