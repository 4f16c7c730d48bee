import { NotBuiltScreen } from './NotBuiltScreen';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['Welcome', NotBuiltScreen],
  ['SignIn', NotBuiltScreen],
  ['ResetPassword', NotBuiltScreen],
  ['OnboardAge', NotBuiltScreen],
  ['OnboardName', NotBuiltScreen],
  ['OnboardEmail', NotBuiltScreen],
  ['OnboardPassword', NotBuiltScreen],
];

/** What somebody without an account sees. */
export const LoggedOutStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={0} />;
