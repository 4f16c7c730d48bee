/** Reported where there is nothing to record with: just loud enough not to count as silence. */
export const NO_INPUT_LEVEL = 10;
