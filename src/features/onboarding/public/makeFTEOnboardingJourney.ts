import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';
import { formatAsISODate } from '@/format/dates';

/** The first-time nudge towards groups and friends, due from the start of that day. */
export const makeFTEOnboardingJourney = (date: Date): OnboardingJourneyEntry => ({
  type: 'FTE_NUDGE_GROUPS_FRIENDS',
  dueDateISO: formatAsISODate(date),
});
