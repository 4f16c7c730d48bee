import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { WriteOutcome } from '@/base/dbUpdate';
import { goTo } from '@/base/navigation/navigate';
import type { OnboardParams } from '@/base/navigation/RootParams';
import { track } from '@/base/tracking/track';
import { useUserUpdate } from '@/data/users/ownWrites';
import { getNextStep } from './getNextStep';
import { makeFTEOnboardingJourney } from './public/onboardingJourney';
import { STEP_EVENTS, type StepName, useStepEvent } from './stepEvents';

const getTomorrow = () => {
  const date = new Date();
  date.setDate(date.getDate() + 1);
  return date;
};

/**
 * Returns a function that opens the step after the current one. Its `isListener` matters only after
 * "OnboardConfettiHorn". On the last step it ends the onboarding, and resolves to the outcome of that write.
 */
export function useOnboardingNavigateNext() {
  const name = useRoute().name as keyof OnboardParams;
  const { onUpdateBasic } = useUserUpdate();
  const [tomorrow] = useState(getTomorrow);
  useStepEvent();

  return async (isListener?: boolean): Promise<WriteOutcome | undefined> => {
    if (name === 'OnboardPush') {
      return onUpdateBasic([makeFTEOnboardingJourney(tomorrow)], 'onboardingJourney');
    }
    const [next, params] = getNextStep(name, isListener);
    track(STEP_EVENTS[next]);
    (goTo as (name: StepName, params?: object) => void)(next, params);
    return undefined;
  };
}
