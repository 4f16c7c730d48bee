import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { track } from '@/app/base/tracking/track';
import { OKA } from '@/ui/OKA';
import { useOnboardingNavigateNext } from '../useOnboardingNavigateNext';

/** The ways to a new account. */
export function OnboardSignup() {
  const onNext = useOnboardingNavigateNext();
  const onEmail = () => {
    track(TRK_ONBOARD.SignupEmail);
    onNext();
  };
  return (
    <OKA.Button.Secondary isDark onPress={onEmail}>
      Sign up with email
    </OKA.Button.Secondary>
  );
}
