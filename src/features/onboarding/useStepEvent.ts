/*
 * The effect runs again when focus or the route name changes, so coming back to a step is tracked
 * anew while other renders send nothing.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { track } from '@/base/tracking/track';
import { STEP_EVENTS, type StepName } from './STEP_EVENTS';

/** Tracks that the current step has gained focus. */
export function useStepEvent(): void {
  const { name } = useRoute();
  const isFocused = useScreenFocus();
  useEffect(() => {
    if (isFocused && name in STEP_EVENTS) track(STEP_EVENTS[name as StepName]);
  }, [isFocused, name]);
}
