/*
 * Asks whether the user wants notifications and stores the answer as `isPushEnabled`. Both buttons
 * go through one function that tracks the choice and then hands it to `useStepAnswer`. The film is
 * the same for everyone, while the text depends on `isListener`.
 */
import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { track } from '@/app/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { OKA } from '@/ui/OKA';
import { VID_ONBOARD } from '@/ui/theme/VID_ONBOARD';
import { CenterVideo } from '../CenterVideo';
import { OnboardPage } from '../OnboardPage';
import { StepCenter } from '../StepCenter';
import { Textstack } from '../Textstack';
import { useStepAnswer } from './useStepAnswer';

/**
 * Has the same keys as `PLAYER`, because whichever one is chosen is spread into `Textstack` as
 * props.
 */
const LISTENER = {
  title: 'Stay in the loop',
  body: 'Get notified when performances and your friends are playing.',
};

const PLAYER = {
  title: 'Stay on track',
  body: 'Get practice reminders so you can stay focused and motivated.',
};

/** Only asks whether the user wants to hear from the app; the phone's own question follows on the tabs. */
export function OnboardNotifications() {
  const { isListener } = useMe().me;
  // `isStoring` makes the sticky button inactive while an answer is being stored.
  const { onAnswer, isStoring } = useStepAnswer();
  // "Not now" is an answer too and is stored as false, not skipped. The event goes out before
  // storing, so it is counted even if the write then fails.
  const answer = (isPushEnabled: boolean) => {
    track(isPushEnabled ? TRK_ONBOARD.OnboardPushifAllowed : TRK_ONBOARD.OnboardPushifRejected);
    return onAnswer({ isPushEnabled });
  };
  return (
    <OnboardPage
      footer={
        <OKA.ButtonSticky
          isBelow
          buttonText="Allow notifications"
          isInactive={isStoring}
          onPress={() => answer(true)}
          buttonTextSecondary="Not now"
          onPressSecondary={() => answer(false)}
        />
      }
    >
      <StepCenter>
        <CenterVideo uri={VID_ONBOARD.StayUp} still={VID_ONBOARD.StayUpPlaceholder} contain />
        <Textstack center fontSize="H1" {...(isListener ? LISTENER : PLAYER)} />
      </StepCenter>
    </OnboardPage>
  );
}
