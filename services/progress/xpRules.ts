/** XP as people see it: whole numbers. The database and the replies hold tenths. */
export const XP_PER_MINUTE_PLAYED = 4;
export const XP_PER_MINUTE_LISTENED = 1;
export const XP_PER_LISTENER = 5;
export const DAILY_BONUS = { minutes: 20, xp: 100 };
export const TOKENS_PER_STUDIO = 5;
/** The demo sends its player to the shop with them: they have to buy something there. */
export const TOKENS_OF_DEMO = 15;
/** From so many minutes on a studio also brings a bouquet. */
export const BOUQUET_MINUTES = 20;

export const toTenths = (xp: number): number => xp / 10;
export const fromTenths = (stored: number | undefined): number => Math.round((stored ?? 0) * 10);
