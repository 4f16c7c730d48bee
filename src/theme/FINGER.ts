/** Smallest comfortable touch area, in points. */
export const FINGER = 48;
