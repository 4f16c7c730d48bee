/** The profile colours. The ids are stored with users and say nothing about today's tones. */
export const COLORS = [
  { id: 'red', index: 1, hex: '#EF80BD' },
  { id: 'orange', index: 2, hex: '#9C4474' },
  { id: 'yellow', index: 3, hex: '#DBC7B6' },
  { id: 'green300', index: 4, hex: '#40B5DD' },
  { id: 'green600', index: 5, hex: '#1A7A9C' },
] as const;

export function getColorById(colorId?: string | null): number {
  return COLORS.find(({ id }) => id === colorId)?.index ?? 1;
}
