/*
 * Presents what the app has to offer, with a film and a text for listeners or players, and moves
 * on when the button is pressed. Nothing is stored or tracked here.
 */
import { useMe } from '@/data/users/MeContext';
import { OKA } from '@/ui/OKA';
import { VID_ONBOARD } from '@/ui/theme/VID_ONBOARD';
import { CenterVideo } from '../CenterVideo';
import { OnboardPage } from '../OnboardPage';
import { StepCenter } from '../StepCenter';
import { Textstack } from '../Textstack';
import { useOnboardingNavigateNext } from '../useOnboardingNavigateNext';

/**
 * Spread into `Textstack` like `PLAYER`, so both need the keys `title` and `body`.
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
  const { isListener } = useMe().me;
  // The button wraps this in its own arrow function, so `onNext` runs without arguments and
  // whatever the press handler receives can't slip in as one.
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
