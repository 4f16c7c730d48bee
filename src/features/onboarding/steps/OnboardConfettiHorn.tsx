/*
 * Celebrates with a video and a text that the previous step passes as a route parameter.
 * Continuing hands the user's isListener flag to the onboarding navigation.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { OnboardParams } from '@/base/navigation/RootParams';
import { useMe } from '@/data/users/MeContext';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { VID_ONBOARD } from '@/theme/videos';
import { OKA } from '@/ui/OKA';

export function OnboardConfettiHorn() {
  // This route can't open without its params: the text is read straight from them and has no
  // fallback.
  const { text } = useRoute<RouteProp<OnboardParams, 'OnboardConfettiHorn'>>().params;
  // Read from the user's data rather than from the route, so it reflects the stored instrument
  // answer.
  const { isListener } = useMe().me;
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
