import { useEffect } from 'react';
import {
  cancelAnimation,
  type EasingFunction,
  type EasingFunctionFactory,
  type SharedValue,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useIsHidden } from '@/platform/cover/HiddenContext';

interface Loop {
  from: number;
  to: number;
  /** Of one way, in milliseconds. */
  duration: number;
  easing: EasingFunction | EasingFunctionFactory;
  delay?: number;
  /** Goes back the way it came instead of starting over. */
  isReturning?: boolean;
}

/** Animates a value without end, except while a page hides it. */
export function useLoop({
  from,
  to,
  duration,
  easing,
  delay = 0,
  isReturning = false,
}: Loop): SharedValue<number> {
  const isHidden = useIsHidden();
  const value = useSharedValue(from);
  useEffect(() => {
    if (isHidden) return;
    // A cancelled animation has left it on its way, and the new one would repeat only the rest.
    value.value = from;
    value.value = withDelay(delay, withRepeat(withTiming(to, { duration, easing }), -1, isReturning));
    return () => cancelAnimation(value);
  }, [value, isHidden, from, to, duration, easing, delay, isReturning]);
  return value;
}
