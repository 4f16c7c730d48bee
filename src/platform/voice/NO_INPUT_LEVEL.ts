/** Reported on devices without a microphone: just loud enough not to count as silence. */
export const NO_INPUT_LEVEL = 10;
