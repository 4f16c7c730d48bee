/** The backend stores and sends XP "in tenths", divided by 10. Screens show whole XP. */
export const toXp = (tenths: number | null | undefined): number => Math.floor((tenths ?? 0) * 10);

/** For leaderboards and quests, where a fraction can decide. */
export const toExactXp = (tenths = 0): number => tenths * 10;
