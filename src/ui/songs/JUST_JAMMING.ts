/** Stands as song type where nothing is chosen to play; no work has it. */
export const JUST_JAMMING = 2;
