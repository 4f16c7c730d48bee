import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';

/** While a user's journey holds this entry, the app shows the onboarding. */
export const makeInitialOnboardingJourney = (): OnboardingJourneyEntry => ({ type: 'ONBOARDING' });
