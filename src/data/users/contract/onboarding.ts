/** How far a user has come as a player (`onboardPlayerState`). The stored value only rises. */
export const ONB_PLAY_STATE = {
  NUDGE: 1,
  SETUP: 2,
  START: 3,
  WELCOME: 4,
  AVATAR: 5,
  COMPLETE: 6,
  MIC: 7,
} as const;

/** How far a user has come as a listener (`onboardListenerState`). The stored value only rises. */
export enum OnboardListenerState {
  New = 0,
  Intro = 1,
  Join = 2,
  Finished = 3,
  Badge = 4,
  Complete = 5,
}

/** The studio in which new users try things out: it lives on the device alone. */
export const STUDIO_DEMO_ID = 'demo';
