/** From left to right; for everything that a bonus gilds. */
export const BONUS_COLORS = ['#F0B34D', '#FFDF86'] as const;
