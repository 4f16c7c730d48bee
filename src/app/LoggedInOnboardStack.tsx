import { load } from './load';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['OnboardCreated', load('OnboardCreated', () => import('@/features/onboarding/steps/OnboardCreated'))],
  [
    'OnboardInstrument',
    load('OnboardInstrument', () => import('@/features/onboarding/steps/OnboardInstrument')),
  ],
  ['OnboardForm', load('OnboardFormScreen', () => import('@/features/onboarding/steps/OnboardFormScreen'))],
  [
    'OnboardConfettiHorn',
    load('OnboardConfettiHorn', () => import('@/features/onboarding/steps/OnboardConfettiHorn')),
  ],
  ['OnboardRewards', load('OnboardRewards', () => import('@/features/onboarding/steps/OnboardRewards'))],
  ['OnboardGoal', load('OnboardGoal', () => import('@/features/onboarding/steps/OnboardGoal'))],
  [
    'OnboardPush',
    load('OnboardNotifications', () => import('@/features/onboarding/steps/OnboardNotifications')),
  ],
];

/** The steps after the account has been created. The progress bar continues from the password step. */
export const LoggedInOnboardStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={5} />;
