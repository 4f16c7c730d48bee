/*
 * Draws a fixed set of white dots over the upper part of the page and animates them in two
 * independent ways. One shared offset slides the whole layer when isLow changes, while each star
 * with a fade time runs its own endless opacity loop. The layer ignores touches, so the page
 * beneath stays usable.
 */
import { useEffect } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

interface Star {
  /**
   * Also serves as the React key, so two stars must not share the same value.
   */
  left: DimensionValue;
  top: DimensionValue;
  size: number;
  /** Duration of one fade in milliseconds. A star without it doesn't twinkle. */
  fade?: number;
  /**
   * Wait in milliseconds before the first fade; it has no effect on a star without a fade.
   */
  delay?: number;
}

const STARS: readonly Star[] = [
  { left: '12%', top: '9%', size: 3, fade: 3200 },
  { left: '28%', top: '27%', size: 2 },
  { left: '41%', top: '6%', size: 2, fade: 1900, delay: 700 },
  { left: '57%', top: '19%', size: 3 },
  { left: '69%', top: '31%', size: 2, fade: 9000, delay: 300 },
  { left: '78%', top: '8%', size: 4, fade: 4600, delay: 1200 },
  { left: '88%', top: '22%', size: 2 },
  { left: '94%', top: '36%', size: 3, fade: 2700, delay: 500 },
];

/**
 * Distance in points that the layer moves down from its resting place.
 */
const LOW = 290;

/** Shared by both welcome pages, so that the stars slide down when the second one opens. */
export function Stars({ isLow }: { isLow: boolean }) {
  const shift = useSharedValue(0);
  useEffect(() => {
    // Sliding down takes 500 ms and returning 200 ms. A change in mid-slide continues from the
    // current offset, because only the target is set.
    shift.value = withTiming(isLow ? LOW : 0, {
      duration: isLow ? 500 : 200,
      easing: Easing.out(Easing.ease),
    });
  }, [shift, isLow]);
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: shift.value }] }));
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, style]}>
      {STARS.map(({ left, top, size, fade, delay }) => (
        <View key={String(left)} style={{ position: 'absolute', left, top }}>
          {fade ? <Twinkle size={size} fade={fade} delay={delay} /> : <View style={dot(size)} />}
        </View>
      ))}
    </Animated.View>
  );
}

/**
 * A component of its own because hooks can't be called conditionally inside the map over the
 * stars.
 */
function Twinkle({ size, fade, delay = 0 }: { size: number; fade: number; delay?: number }) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const fading = withTiming(0.2, { duration: fade, easing: Easing.elastic(1) });
    // The delay wraps the repeat, so it applies once and not between cycles. The repeat is endless
    // and reverses: with a fade of 3200 ms, a star dims to 0.2 and is back at full opacity after
    // 6400 ms.
    opacity.value = withDelay(delay, withRepeat(fading, -1, true));
  }, [opacity, fade, delay]);
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return <Animated.View style={[dot(size), style]} />;
}

const dot = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor: '#ffffff',
});
