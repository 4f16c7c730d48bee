import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardMotion } from '@/platform/keyboard/useKeyboardMotion';

/** At the bottom of a sheet or page, it pushes the content above it clear of the on-screen keyboard. */
export function KeyboardSpace() {
  const { bottom } = useSafeAreaInsets();
  const { height } = useKeyboardMotion();
  const style = useAnimatedStyle(() => ({ height: Math.max(height.value - bottom, 0) }));
  return <Animated.View style={style} />;
}
