import { load } from './load';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['Welcome', load('WelcomeScreen', () => import('@/onboarding/signUp/WelcomeScreen'))],
  ['SignIn', load('SigninScreen', () => import('./SigninScreen'))],
  ['ResetPassword', load('ResetScreen', () => import('@/onboarding/signIn/ResetScreen'))],
  ['OnboardAge', load('OnboardAge', () => import('@/onboarding/signUp/OnboardAge'))],
  ['OnboardName', load('OnboardName', () => import('@/onboarding/signUp/OnboardName'))],
  ['OnboardEmail', load('OnboardEmail', () => import('@/onboarding/signUp/OnboardEmail'))],
  ['OnboardPassword', load('OnboardPassword', () => import('@/onboarding/signUp/OnboardPassword'))],
];

/** What is shown while nobody is signed in. */
export const LoggedOutStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={0} />;
