/** XP is stored and sent in tenths of what the app shows. */
export const toXp = (tenths: number | null | undefined): number => Math.floor((tenths ?? 0) * 10);
