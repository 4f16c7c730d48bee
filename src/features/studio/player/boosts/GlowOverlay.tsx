import { useEffect, useId, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Defs, FeGaussianBlur, Filter, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

const COLOR = '#F8D7A6';
const INSET = -3;
const SCALE = 2 / 3;
const STROKE = 20 * SCALE;
const BLUR = 8 * SCALE;
const RADIUS = 24 * SCALE;
const OPACITY = 0.9;
const PULSE_MS = 2200;

/** A pulsing golden frame around the screen. */
export function GlowOverlay() {
  const id = useId();
  const [size, setSize] = useState({ width: 0, height: 0 });
  const pulse = useSharedValue(0);
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    pulse.value = withRepeat(withTiming(1, { duration: PULSE_MS, easing }), -1, true);
    return () => cancelAnimation(pulse);
  }, [pulse]);
  const style = useAnimatedStyle(() => ({ opacity: OPACITY * (0.6 + 0.4 * pulse.value) }));

  const ring = (inset: number) => ({
    x: inset,
    y: inset,
    width: Math.max(0, size.width - 2 * inset),
    height: Math.max(0, size.height - 2 * inset),
    fill: 'none',
    stroke: `url(#${id}-ring)`,
  });
  const region = { x: '-50%', y: '-50%', width: '200%', height: '200%' };
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.frame, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        const { width, height } = layout;
        if (width !== size.width || height !== size.height) setSize({ width, height });
      }}
    >
      {size.width > 0 && (
        <Svg aria-hidden width={size.width} height={size.height}>
          <Defs>
            <LinearGradient id={`${id}-ring`} x1="0%" y1="0%" x2="100%" y2="80%">
              <Stop offset="0%" stopColor={COLOR} />
              <Stop offset="100%" stopColor={COLOR} />
            </LinearGradient>
            <Filter id={`${id}-outer`} {...region}>
              <FeGaussianBlur stdDeviation={BLUR} />
            </Filter>
            <Filter id={`${id}-inner`} {...region}>
              <FeGaussianBlur stdDeviation={3 * BLUR} />
            </Filter>
          </Defs>
          <Rect {...ring(INSET)} rx={RADIUS / 2} strokeWidth={STROKE - 2} filter={`url(#${id}-outer)`} />
          <Rect {...ring(INSET + STROKE / 2)} rx={RADIUS} strokeWidth={STROKE} filter={`url(#${id}-inner)`} />
        </Svg>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    ...StyleSheet.absoluteFill,
    // Otherwise a browser blurs the ring again for each step of the pulse.
    ...({ willChange: 'opacity' } as object),
  },
});
