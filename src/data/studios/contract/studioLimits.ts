/** From this number of minutes on, a studio counts towards XP, the practice log and the weekly goal. */
export const MinimumStudioDuration = 5;

/** After this number of minutes, first-time listeners can leave without being asked. */
export const MinimumListenerStudioDuration = 1;

/** In minutes. A longer break ends the studio. */
export const MaximumBreakDuration = 5;

/** A player whose volume (0 to 255) stays below this value counts as silent. */
export const BreakThreshold = 10;

/** Updates of the volume are throttled to this interval on a listener's device. */
export const AUDIO_INDICATOR_THROTTLE_MS = 1700;

export const PING_INTERVAL_SECONDS = 10;

/** In seconds. */
export const MAX_RECORDING_DURATION = 90;
