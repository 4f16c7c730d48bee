import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/app/base/navigation/navigationRef';

/** Back to the welcome pages, whichever sign-in page is in front. */
export function closeSignIn(): void {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popTo('Welcome'));
}
