import { CommonActions } from '@react-navigation/native';
import { navigationRef } from '@/app/base/navigation/navigationRef';
import type { SignInParams } from '@/app/base/navigation/RootParams';

/** Opens one of the pages inside "SignIn", above those that are open there. */
export function openSignInPage<Name extends keyof SignInParams>(screen: Name, params?: SignInParams[Name]) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate('SignIn', { screen, params }));
}
