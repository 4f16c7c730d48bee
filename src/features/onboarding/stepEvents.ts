/*
 * Maps onboarding routes to their tracking events and sends the matching one when a step gains
 * focus. The hook finds the step by its route name, so a screen calls it without arguments.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { OnboardParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';

/** Sent whenever a step gains focus, and once more when the previous step opens it. */
export const STEP_EVENTS = {
  OnboardAge: TRK_ONBOARD.OnboardAge,
  OnboardName: TRK_ONBOARD.OnboardName,
  OnboardEmail: TRK_ONBOARD.OnboardEmail,
  OnboardPassword: TRK_ONBOARD.OnboardPassword,
  OnboardCreated: TRK_ONBOARD.OnboardCreated,
  OnboardInstrument: TRK_ONBOARD.OnboardInstrument,
  OnboardForm: TRK_ONBOARD.OnboardFormFocus,
  OnboardConfettiHorn: TRK_ONBOARD.OnboardConfettiHorn,
  OnboardGoal: TRK_ONBOARD.OnboardGoal,
  OnboardRewards: TRK_ONBOARD.OnboardRewards,
  OnboardPush: TRK_ONBOARD.OnboardPush,
} as const satisfies { [Name in keyof OnboardParams]?: string };

/**
 * Derived from the map, so a new entry extends it, while satisfies rejects keys that aren't
 * onboarding routes.
 */
export type StepName = keyof typeof STEP_EVENTS;

/** Tracks that the current step has gained focus. */
export function useStepEvent(): void {
  const { name } = useRoute();
  const isFocused = useScreenFocus();
  useEffect(() => {
    // A route without an entry is skipped, and this check is what makes the cast valid. Returning
    // to a step flips isFocused again and sends its event once more.
    if (isFocused && name in STEP_EVENTS) track(STEP_EVENTS[name as StepName]);
  }, [isFocused, name]);
}
