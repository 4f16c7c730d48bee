import { load } from './load';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['Welcome', load('WelcomeScreen', () => import('@/features/onboarding/signUp/WelcomeScreen'))],
  ['SignIn', load('SigninScreen', () => import('./SigninScreen'))],
  ['ResetPassword', load('ResetScreen', () => import('@/features/onboarding/signIn/ResetScreen'))],
  ['OnboardAge', load('OnboardAge', () => import('@/features/onboarding/signUp/OnboardAge'))],
  ['OnboardName', load('OnboardName', () => import('@/features/onboarding/signUp/OnboardName'))],
  ['OnboardEmail', load('OnboardEmail', () => import('@/features/onboarding/signUp/OnboardEmail'))],
  ['OnboardPassword', load('OnboardPassword', () => import('@/features/onboarding/signUp/OnboardPassword'))],
];

export const LoggedOutStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={0} />;
