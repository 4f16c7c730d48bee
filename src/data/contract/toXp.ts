/** The backend stores and sends XP "in tenths", divided by 10. Screens show whole XP. */
export const toXp = (tenths: number | null | undefined): number => Math.floor((tenths ?? 0) * 10);
