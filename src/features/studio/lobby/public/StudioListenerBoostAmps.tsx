import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { GradientCircleView } from './GradientCircleView';
import { useLoop } from './useLoop';

const TURN_MS = 2000;
const GROWTH_MS = 2000;
const FADING = Easing.inOut(Easing.ease);

interface Props {
  colors: readonly [string, string];
  width: number;
}

/** Rings around the avatar of a studio that a listener has boosted: one rotates, two expand and fade. */
export const StudioListenerBoostAmps = memo(function StudioListenerBoostAmps({ colors, width }: Props) {
  const [delay] = useState(() => 500 + Math.random() * 500);
  const turn = useLoop({ from: 0, to: 360, duration: TURN_MS, easing: Easing.linear });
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
  const scale = useLoop({ from: 1, to: 1.3, duration: GROWTH_MS, easing: Easing.linear, delay });
  const opacity = useLoop({ from: 1, to: 0, duration: GROWTH_MS, easing: FADING, delay });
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
