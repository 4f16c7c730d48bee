import { NotBuiltScreen } from './NotBuiltScreen';
import { OnboardingStack, type OnboardRoute } from './OnboardingStack';

const ROUTES: readonly OnboardRoute[] = [
  ['OnboardCreated', NotBuiltScreen],
  ['OnboardInstrument', NotBuiltScreen],
  ['OnboardForm', NotBuiltScreen],
  ['OnboardConfettiHorn', NotBuiltScreen],
  ['OnboardRewards', NotBuiltScreen],
  ['OnboardGoal', NotBuiltScreen],
  ['OnboardPush', NotBuiltScreen],
];

/** The steps after the account exists; the progress line goes on where the password step left it. */
export const LoggedInOnboardStack = () => <OnboardingStack routes={ROUTES} startingProgressIndex={5} />;
