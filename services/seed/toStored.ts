/** The database holds XP in tenths of what is shown. */
export const toTenths = (xp: number): number => xp / 10;

export const toPortraitAddress = (uid: string): string => `/pictures/people/${uid}.svg`;
