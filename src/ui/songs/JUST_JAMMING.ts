/** The song type while a player has chosen nothing to play; no work has it. */
export const JUST_JAMMING = 2;
