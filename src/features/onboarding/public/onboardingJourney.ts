import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';
import { formatAsISODate } from '@/format/dates';

/** While a user's journey holds this entry, the app shows the onboarding. */
export const makeInitialOnboardingJourney = (): OnboardingJourneyEntry => ({ type: 'ONBOARDING' });

/** The first-time nudge towards groups and friends, due from the start of that day. */
export const makeFTEOnboardingJourney = (date: Date): OnboardingJourneyEntry => ({
  type: 'FTE_NUDGE_GROUPS_FRIENDS',
  dueDateISO: formatAsISODate(date),
});
