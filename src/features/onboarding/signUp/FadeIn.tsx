import { type PropsWithChildren, useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

interface Props {
  delay?: number;
  duration?: number;
  /** Distance in points that the content moves up while it appears. */
  from?: number;
}

export function FadeIn({ delay = 0, duration = 700, from = 10, children }: PropsWithChildren<Props>) {
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.value = withDelay(delay, withTiming(1, { duration, easing: Easing.out(Easing.ease) }));
  }, [shown, delay, duration]);
  const style = useAnimatedStyle(() => ({
    opacity: shown.value,
    transform: [{ translateY: from * (1 - shown.value) }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
