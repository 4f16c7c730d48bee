import { HEX } from '@/theme/HEX';

/** The profile colours. Their ids are stored with users and no longer describe the actual tones, which `name` does. */
export const COLORS = [
  { id: 'red', name: 'Pink', index: 1, hex: HEX.rose500 },
  { id: 'orange', name: 'Wine red', index: 2, hex: HEX.rose800 },
  { id: 'yellow', name: 'Beige', index: 3, hex: HEX.ray800 },
  { id: 'green300', name: 'Light blue', index: 4, hex: HEX.rain500 },
  { id: 'green600', name: 'Dark blue', index: 5, hex: HEX.rain800 },
] as const;

export function getColorById(colorId?: string | null): number {
  return COLORS.find(({ id }) => id === colorId)?.index ?? 1;
}
