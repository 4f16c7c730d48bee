import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { Textstack } from '@/features/onboarding/Textstack';
import { VID_ONBOARD } from '@/theme/videos';
import { OKA } from '@/ui/OKA';
import { useStepAnswer } from './useStepAnswer';

const LISTENER = {
  title: 'Stay in the loop',
  body: 'Get notified when performances and your friends are playing.',
};

const PLAYER = {
  title: 'Stay on track',
  body: 'Get practice reminders so you can stay focused and motivated.',
};

/** Only stores what the user wants. The system's permission dialog follows on the tabs. */
export function OnboardNotifications() {
  const { isListener } = useMe().me;
  const { onAnswer, isStoring } = useStepAnswer();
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
