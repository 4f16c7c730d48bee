/*
 * Offers sign-up with Google or with email, above the line about the terms. Google runs its own
 * flow inside its button, while email only moves on to the next onboarding page.
 */
import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { track } from '@/app/base/tracking/track';
import { OKA } from '@/ui/OKA';
import { useOnboardingNavigateNext } from '../useOnboardingNavigateNext';
import { GoogleButton } from './GoogleButton';
import { TermsLine } from './TermsLine';

/** The ways to a new account. */
export function OnboardSignup() {
  const onNext = useOnboardingNavigateNext();
  return (
    <>
      <GoogleButton isSignUp />
      <OKA.Space.S />
      <OKA.Button.Secondary
        isDark
        onPress={() => {
          // Tracked here because the email path has no button component of its own to do it.
          track(TRK_ONBOARD.SignupEmail);
          return onNext();
        }}
      >
        Sign up with email
      </OKA.Button.Secondary>
      <OKA.Space.M />
      <TermsLine color="Gravity" />
    </>
  );
}
