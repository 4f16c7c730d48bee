import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { OKA } from '@/ui/OKA';
import { GoogleButton } from './GoogleButton';
import { TermsLine } from './TermsLine';

export function OnboardSignup() {
  const onNext = useOnboardingNavigateNext();
  return (
    <>
      <GoogleButton isSignUp />
      <OKA.Space.S />
      <OKA.Button.Secondary
        isDark
        onPress={() => {
          track(TRK_ONBOARD.SignupEmail);
          return onNext();
        }}
      >
        Sign up with email
      </OKA.Button.Secondary>
      <OKA.Space.L />
      <TermsLine color="Clay" />
    </>
  );
}
