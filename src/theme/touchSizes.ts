/** Smallest comfortable touch area, in points. */
export const FINGER = 48;

/** Between two pressable icons, which are 40 points wide: their touch areas then don't overlap. */
export const ICON_GAP = FINGER - 40;
