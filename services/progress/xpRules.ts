/** XP here is as shown in the app. The database and the replies hold a tenth of it, as `toTenths` returns it. */
export const XP_PER_MINUTE_PLAYED = 4;
export const XP_PER_MINUTE_LISTENED = 1;
/** Performances earn half as much again for each minute played, like a boost with this factor. */
export const PERFORMANCE_BOOST = 0.5;
export const XP_PER_LISTENER = 5;
export const DAILY_BONUS = { minutes: 20, xp: 100 };
export const TOKENS_PER_STUDIO = 5;
/** The demo then sends its player to the shop, so this must be enough to buy something there. */
export const TOKENS_OF_DEMO = 15;
/** Studios of at least this length also earn a bouquet. */
export const BOUQUET_MINUTES = 20;

export const toTenths = (xp: number): number => xp / 10;
export const fromTenths = (stored: number | undefined): number => Math.round((stored ?? 0) * 10);
