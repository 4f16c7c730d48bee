/*
 * Asks whether the user wants notifications and stores the answer. Both buttons lead to the same
 * write and differ only in the flag and the tracked event. A single task wraps the write, so its
 * running state disables the button and changes its text. The wording depends on whether the user
 * is a listener.
 */
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { CenterVideo } from '@/features/onboarding/CenterVideo';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { makeFTEOnboardingJourney } from '@/features/onboarding/public/onboardingJourney';
import { useStepEvent } from '@/features/onboarding/stepEvents';
import { Textstack } from '@/features/onboarding/Textstack';
import { VID_ONBOARD } from '@/theme/videos';
import { useSingleTask } from '@/ui/controls/useSingleTask';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';

/**
 * Spread into Textstack as props, so the keys must match its prop names; the same goes for PLAYER.
 */
const LISTENER = {
  title: 'Stay in the loop',
  body: 'Get notified when performances and your friends are playing.',
};

const PLAYER = {
  title: 'Stay on track',
  body: 'Get practice reminders so you can stay focused and motivated.',
};

/**
 * Keeps the current time of day, in local time.
 */
const getTomorrow = () => {
  const date = new Date();
  // Date carries an overflowing day into the next month: January 31 becomes day 32, which is
  // February 1.
  date.setDate(date.getDate() + 1);
  return date;
};

/**
 * The last step: its answer also ends the onboarding. It only stores what the user wants, and the system's permission
 * dialog follows on the tabs.
 */
export function OnboardNotifications() {
  const { isListener } = useMe().me;
  const { onUpdateFields } = useUserUpdate();
  const { isRunning, run } = useSingleTask();
  useStepEvent();
  const store = async (isPushEnabled: boolean) => {
    // Sent before the write, so it records the user's choice even when saving fails, and again if
    // they retry.
    track(isPushEnabled ? TRK_ONBOARD.OnboardPushifAllowed : TRK_ONBOARD.OnboardPushifRejected);
    const onboardingJourney = [makeFTEOnboardingJourney(getTomorrow())];
    // Both fields go into one update, so the answer isn't written apart from the journey that ends
    // the onboarding. Failure arrives as a result value, so it has to be compared; the user then
    // stays here and can press again.
    if ((await onUpdateFields({ isPushEnabled, onboardingJourney })) === 'failed') showNotSaved();
  };
  const answer = (isPushEnabled: boolean) => run(() => store(isPushEnabled));
  return (
    <OnboardPage
      footer={
        <OKA.ButtonSticky
          isBelow
          buttonText={isRunning ? 'Saving…' : 'Allow notifications'}
          isInactive={isRunning}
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
