/*
 * Shows a celebration film with a headline and a button to the next step. The headline comes from
 * the route's params, so the page that opens this one decides the words.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { OnboardParams } from '@/app/base/navigation/RootParams';
import { useMe } from '@/data/users/MeContext';
import { OKA } from '@/ui/OKA';
import { VID_ONBOARD } from '@/ui/theme/VID_ONBOARD';
import { CenterVideo } from '../CenterVideo';
import { OnboardPage } from '../OnboardPage';
import { StepCenter } from '../StepCenter';
import { useOnboardingNavigateNext } from '../useOnboardingNavigateNext';

export function OnboardConfettiHorn() {
  const { text } = useRoute<RouteProp<OnboardParams, 'OnboardConfettiHorn'>>().params;
  const { isListener } = useMe().me;
  // The button passes `isListener` along when moving on, so the next step can depend on the kind
  // of user.
  const onNext = useOnboardingNavigateNext();
  return (
    <OnboardPage
      footer={<OKA.ButtonSticky isBelow buttonText="Continue" onPress={() => onNext(isListener)} />}
    >
      <StepCenter>
        <CenterVideo uri={VID_ONBOARD.Confettis} still={VID_ONBOARD.ConfettisPlaceholder} factor={0.8} />
        <OKA.Text.H1 center>{text}</OKA.Text.H1>
      </StepCenter>
    </OnboardPage>
  );
}
