/** Positions in the list of badges: a first public studio, early membership, a first visit, teaching. */
export const BADGES = { newbie: 0, founding: 6, social: 7, teacher: 8 };
