import { useEffect, useState } from 'react';
import {
  Easing,
  ReduceMotion,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { serverNow } from '@/base/serverTime';
import type { Instant } from '@/format/dates';
import { getDurationTimeComponentsFromMs } from '@/format/durations';
import { watchAppState } from '@/platform/appState/appState';

/** 0 for a time that has passed or is invalid. */
const getSecondsUntil = (time: number) => Math.max(Math.floor((time - serverNow()) / 1000), 0) || 0;

/** Counts down on the animation thread, so that the component renders again only when a number changes. */
export function useAnimatedCountdown(targetTime: Instant) {
  const target = new Date(targetTime).getTime();
  const [totalTimeLeftSeconds, setTotal] = useState(() => getSecondsUntil(target));
  const left = useSharedValue(totalTimeLeftSeconds);

  useEffect(() => {
    const start = () => {
      const seconds = getSecondsUntil(target);
      left.value = seconds;
      left.value = withTiming(0, {
        duration: seconds * 1000,
        easing: Easing.linear,
        reduceMotion: ReduceMotion.Never,
      });
    };
    start();
    // The animation clock stops while the device sleeps.
    return watchAppState((isActive) => isActive && start());
  }, [target, left]);

  useAnimatedReaction(
    () => Math.max(Math.ceil(left.value), 0),
    (total, previous) => {
      if (total !== previous) scheduleOnRN(setTotal, total);
    },
  );

  return {
    totalTimeLeftSeconds,
    ...getDurationTimeComponentsFromMs(totalTimeLeftSeconds * 1000),
  };
}
