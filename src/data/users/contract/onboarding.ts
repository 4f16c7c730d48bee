/** The steps of a user's progress as a player (`onboardPlayerState`). The stored value never decreases. */
export const ONB_PLAY_STATE = {
  NUDGE: 1,
  SETUP: 2,
  START: 3,
  WELCOME: 4,
  AVATAR: 5,
  COMPLETE: 6,
  MIC: 7,
} as const;

/** The steps of a user's progress as a listener (`onboardListenerState`). The stored value never decreases. */
export enum OnboardListenerState {
  New = 0,
  Intro = 1,
  Join = 2,
  Finished = 3,
  Badge = 4,
  Complete = 5,
}

/** The studio in which new users try things out. It only exists on the device. */
export const STUDIO_DEMO_ID = 'demo';

/** A step that the app still plans for a new user. */
export type OnboardingJourneyEntry =
  | { type: 'ONBOARDING' }
  /** `dueDateISO` is a calendar day, such as "2024-03-05". */
  | { type: 'FTE_NUDGE_GROUPS_FRIENDS'; dueDateISO: string };

/** The answers given during sign-up. Any of them may be missing. */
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
