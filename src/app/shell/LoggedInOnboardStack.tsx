import { LoggedInStack } from './LoggedInStack';

export const LoggedInOnboardStack = LoggedInStack;
