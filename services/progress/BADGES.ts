/** Positions in the app's list of badges. */
export const BADGES = { newbie: 0, founding: 6, social: 7, teacher: 8 };
