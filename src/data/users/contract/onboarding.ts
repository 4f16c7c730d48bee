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

/** What the app still has ahead with a new user. */
export type OnboardingJourneyEntry =
  | { type: 'ONBOARDING' }
  /** `dueDateISO` is a calendar day, "2024-03-05". */
  | { type: 'FTE_NUDGE_GROUPS_FRIENDS'; dueDateISO: string };

/** What a sign-up has gathered; every answer may still be missing. */
export interface AccountForm {
  name?: string | null;
  avatarUrl?: string | null;
  email?: string | null;
  /** Key of the main instrument. */
  instrument?: string | null;
  goalCount?: number | null;
  age?: number | null;
}

/** The profile fields of a new account. */
export const toNewUserDocument = ({ name, avatarUrl, email, instrument, goalCount, age }: AccountForm) => ({
  isTeacher: false,
  name: name?.trim() ?? '',
  avatarUrl: avatarUrl ?? '',
  bio: '',
  email: email ?? '',
  instrument: instrument ?? 'music',
  studioMedia: [instrument ?? 'music'],
  goalCount: goalCount ?? 3,
  age: age ?? 0,
});
