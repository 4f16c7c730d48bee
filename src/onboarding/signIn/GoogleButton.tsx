/*
 * Runs the Google sign-in from one button: pick an identity, track the attempt, then pass the
 * token to `runAuthFlow`. A result without a user leads to the "Exists" page, and anything thrown
 * on the way becomes a toast. `isSignUp` changes the tracked event, the look and text of the
 * button, and is passed on to the flow.
 */
import { goTo } from '@/app/base/navigation/navigate';
import { services } from '@/app/base/services';
import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { track } from '@/app/base/tracking/track';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { IMG_ONBOARD } from '@/ui/theme/IMG_ONBOARD';
import { getAuthErrorText } from '../getAuthErrorText';
import { runAuthFlow } from '../runAuthFlow';
import { GoogleIdentitySheet } from './GoogleIdentitySheet';
import { toGoogleAnswers } from './toGoogleAnswers';

/** Signs in with Google, or up with `isSignUp`. Without a chosen account the page stays. */
export function GoogleButton({ isSignUp = false }: { isSignUp?: boolean }) {
  const { onShowError } = useToasts();
  const enter = async () => {
    const { auth } = services();
    try {
      const idToken = await auth.pickGoogleIdentity();
      // Null means no identity was picked. Leaving before `track` keeps such presses out of the
      // counts.
      if (idToken === null) return;
      track(isSignUp ? TRK_ONBOARD.SignupGoogle : TRK_ONBOARD.LoginGoogle);
      const user = await runAuthFlow({
        // Passed as a function, so signing in starts when the flow calls it, not here.
        authenticate: () => auth.signInWithGoogle(idToken),
        isSignUp,
        getAnswers: toGoogleAnswers,
      });
      if (!user) goTo('SignIn', { screen: 'Exists' });
    } catch (error) {
      // Catches failures of both the picker and the flow, since both are awaited inside the `try`.
      onShowError(getAuthErrorText('google', error));
    }
  };
  const Button = isSignUp ? OKA.Button.Primary : OKA.Button.Tertiary;
  return (
    <>
      <Button isDark uri={IMG_ONBOARD.LogoGoogle} onPress={enter}>
        {isSignUp ? 'Sign up with Google' : 'Continue with Google'}
      </Button>
      <GoogleIdentitySheet />
    </>
  );
}
