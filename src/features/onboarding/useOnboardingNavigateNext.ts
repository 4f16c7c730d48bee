import { useRoute } from '@react-navigation/native';
import { goTo } from '@/base/navigation/navigate';
import type { OnboardParams } from '@/base/navigation/RootParams';
import { track } from '@/base/tracking/track';
import { getNextStep } from './getNextStep';
import { STEP_EVENTS, type StepName, useStepEvent } from './stepEvents';

/** Returns a function that opens the step after the current one. Its `isListener` matters only after "OnboardConfettiHorn". */
export function useOnboardingNavigateNext() {
  const name = useRoute().name as keyof OnboardParams;
  useStepEvent();

  return (isListener?: boolean): void => {
    const [next, params] = getNextStep(name, isListener);
    track(STEP_EVENTS[next]);
    (goTo as (name: StepName, params?: object) => void)(next, params);
  };
}
