import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

const UNMEASURED = 100;

/** Moves the tab bar out of the way while the studio above it expands to a full page. */
export const useTabBarSlide = (animatedIndex: SharedValue<number>, height = UNMEASURED, isSliding = false) =>
  useAnimatedStyle(() => {
    const shift = isSliding ? Math.min(1, Math.max(0, animatedIndex.value)) : 0;
    return { opacity: 1 - shift, transform: [{ translateY: shift * height }] };
  }, [height, isSliding]);
