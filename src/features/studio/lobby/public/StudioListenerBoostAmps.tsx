import { memo, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { GradientCircleView } from './GradientCircleView';

const TURN_MS = 2000;
const GROWTH_MS = 2000;

interface Props {
  colors: readonly [string, string];
  width: number;
}

/** Rings around the avatar of a studio that a listener has boosted: one rotates, two expand and fade. */
export const StudioListenerBoostAmps = memo(function StudioListenerBoostAmps({ colors, width }: Props) {
  const [delay] = useState(() => 500 + Math.random() * 500);
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.value = withRepeat(withTiming(360, { duration: TURN_MS, easing: Easing.linear }), -1);
    return () => cancelAnimation(turn);
  }, [turn]);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));
  const ring = { size: width, borderRadius: width / 2, color1: colors[0], color2: colors[1] };
  return (
    <>
      <Animated.View renderToHardwareTextureAndroid style={[styles.ring, turning]}>
        <GradientCircleView {...ring} borderWidth={2} />
      </Animated.View>
      <SpreadingRing {...ring} delay={delay} />
      <SpreadingRing {...ring} delay={delay + 1000} />
    </>
  );
});

function SpreadingRing({
  delay,
  ...ring
}: { delay: number } & Pick<
  Parameters<typeof GradientCircleView>[0],
  'size' | 'borderRadius' | 'color1' | 'color2'
>) {
  const scale = useSharedValue(1);
  const opacity = useSharedValue(1);
  useEffect(() => {
    scale.value = withDelay(
      delay,
      withRepeat(withTiming(1.3, { duration: GROWTH_MS, easing: Easing.linear }), -1),
    );
    opacity.value = withDelay(
      delay,
      withRepeat(withTiming(0, { duration: GROWTH_MS, easing: Easing.inOut(Easing.ease) }), -1),
    );
    return () => {
      cancelAnimation(scale);
      cancelAnimation(opacity);
    };
  }, [scale, opacity, delay]);
  const spreading = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ scale: scale.value }],
  }));
  return (
    <Animated.View renderToHardwareTextureAndroid style={[styles.ring, spreading]}>
      <GradientCircleView {...ring} borderWidth={1.5} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ ring: { position: 'absolute', top: 0, left: 0 } });
