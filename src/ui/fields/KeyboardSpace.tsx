import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { watchKeyboard } from '@/platform/keyboard/watchKeyboard';

/** An empty space as high as the on-screen keyboard, which lifts what stands above it. */
export function KeyboardSpace() {
  const height = useSharedValue(0);
  useEffect(
    () =>
      watchKeyboard((keyboardHeight) => {
        height.value = withTiming(keyboardHeight, { duration: 150 });
      }),
    [height],
  );
  const style = useAnimatedStyle(() => ({ height: height.value }));
  return <Animated.View style={style} />;
}
