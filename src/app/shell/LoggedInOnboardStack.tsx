import { load } from './load';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['OnboardCreated', load('OnboardCreated', () => import('@/onboarding/steps/OnboardCreated'))],
  ['OnboardInstrument', load('OnboardInstrument', () => import('@/onboarding/steps/OnboardInstrument'))],
  ['OnboardForm', load('OnboardFormScreen', () => import('@/onboarding/steps/OnboardFormScreen'))],
  [
    'OnboardConfettiHorn',
    load('OnboardConfettiHorn', () => import('@/onboarding/steps/OnboardConfettiHorn')),
  ],
  ['OnboardRewards', load('OnboardRewards', () => import('@/onboarding/steps/OnboardRewards'))],
  ['OnboardGoal', load('OnboardGoal', () => import('@/onboarding/steps/OnboardGoal'))],
  ['OnboardPush', load('OnboardNotifications', () => import('@/onboarding/steps/OnboardNotifications'))],
];

/** The steps after the account exists; the progress line goes on where the password step left it. */
export const LoggedInOnboardStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={5} />;
