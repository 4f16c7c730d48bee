import { goTo } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { getAuthErrorText } from '@/features/onboarding/authErrors';
import { runAuthFlow } from '@/features/onboarding/runAuthFlow';
import { IMG_ONBOARD } from '@/theme/pictures';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { GoogleIdentitySheet } from './GoogleIdentitySheet';
import { toGoogleAnswers } from './toGoogleAnswers';

export function GoogleButton({ isSignUp = false }: { isSignUp?: boolean }) {
  const { onShowError } = useToasts();
  const enter = async () => {
    const { auth } = services();
    try {
      const idToken = await auth.pickGoogleIdentity();
      if (idToken === null) return;
      track(isSignUp ? TRK_ONBOARD.SignupGoogle : TRK_ONBOARD.LoginGoogle);
      const user = await runAuthFlow({
        authenticate: () => auth.signInWithGoogle(idToken),
        isSignUp,
        getAnswers: toGoogleAnswers,
      });
      if (!user) goTo('SignIn', { screen: 'Exists' });
    } catch (error) {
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
