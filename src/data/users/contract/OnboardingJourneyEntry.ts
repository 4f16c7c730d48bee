/** What the app still has ahead with a new user. */
export type OnboardingJourneyEntry =
  | { type: 'ONBOARDING' }
  /** `dueDateISO` is a calendar day, "2024-03-05". */
  | { type: 'FTE_NUDGE_GROUPS_FRIENDS'; dueDateISO: string };
