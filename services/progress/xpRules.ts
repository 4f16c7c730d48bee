/** XP as people see it: whole numbers. The database and the replies hold tenths. */
export const XP_PER_MINUTE_PLAYED = 4;
export const XP_PER_MINUTE_LISTENED = 1;
export const XP_PER_LISTENER = 5;
export const DAILY_BONUS = { minutes: 20, xp: 100 };
export const TOKENS_PER_STUDIO = 5;
/** From so many minutes on a studio also brings a bouquet. */
export const BOUQUET_MINUTES = 20;

export const toTenths = (xp: number): number => xp / 10;
export const fromTenths = (stored: number | undefined): number => Math.round((stored ?? 0) * 10);
