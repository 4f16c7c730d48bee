/** Minutes of playing from which a studio counts: XP, practice log, weekly goal. */
export const MinimumStudioDuration = 5;

/** Minutes after which a first-time listener may leave without being asked. */
export const MinimumListenerStudioDuration = 1;

/** A player whose volume (0 to 255) stays below it is silent. */
export const BreakThreshold = 10;

/** Least time between two volume updates on a listener's device. */
export const AUDIO_INDICATOR_THROTTLE_MS = 1700;

export const PING_INTERVAL_SECONDS = 10;

/** Longest audio clip, in seconds. */
export const MAX_RECORDING_DURATION = 90;
