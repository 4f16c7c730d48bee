/*
 * Presents what the user can gain, with a video above a title and a body text. Listeners read
 * about live music, others about progress and practice. Nothing is stored here; the button just
 * moves the onboarding on.
 */
import { useMe } from '@/data/users/MeContext';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { Textstack } from '@/features/onboarding/Textstack';
import { useOnboardingNavigateNext } from '@/features/onboarding/useOnboardingNavigateNext';
import { VID_ONBOARD } from '@/theme/videos';
import { OKA } from '@/ui/OKA';

/**
 * Has the same keys as PLAYER, because either one is spread into Textstack as its props.
 */
const LISTENER = {
  title: 'Enjoy music and  unlock rewards',
  body: 'On Virel, you can hear incredible live music. Jump into studios and enjoy the experience!',
};

const PLAYER = {
  title: 'Practice to unlock goals',
  body: "On Virel, you'll track progress, share music with others, and earn items for your avatar and space.",
};

export function OnboardRewards() {
  // Comes from the user's data, where the instrument step has set it, so this page must follow
  // that step to show the fitting text.
  const { isListener } = useMe().me;
  // Wrapped in an arrow function at the button, which keeps the press event from being passed on
  // as an argument.
  const onNext = useOnboardingNavigateNext();
  return (
    <OnboardPage footer={<OKA.ButtonSticky isBelow buttonText="Sounds fun!" onPress={() => onNext()} />}>
      <StepCenter>
        <CenterVideo
          contain
          uri={VID_ONBOARD.RewardSaxophone}
          still={VID_ONBOARD.RewardSaxophonePlaceholder}
          factor={0.8}
        />
        <OKA.Space.L />
        <Textstack center fontSize="H1" {...(isListener ? LISTENER : PLAYER)} />
      </StepCenter>
    </OnboardPage>
  );
}
