import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { type ColorName, Colors } from '@/theme/Colors';
import { GradientCircleView } from './GradientCircleView';
import { useLoop } from './useLoop';

const BORDER = 8;
const PULSE = Easing.inOut(Easing.elastic(2));

interface Props {
  color: ColorName;
  isGradient?: boolean;
  colors?: readonly [string, string];
  width: number;
}

/** A pulsing ring behind an avatar. Random timing keeps the rings of a grid from pulsing in sync. */
export const PreviewAmps = memo(function PreviewAmps({
  color,
  isGradient = false,
  colors = ['white', 'white'],
  width,
}: Props) {
  const [{ delay, amplitude }] = useState(() => ({
    delay: 500 + Math.random() * 500,
    amplitude: Math.random() * 0.125,
  }));
  const scale = useLoop({
    from: 1,
    to: 1.05 + amplitude + (isGradient ? 0.1 : 0),
    duration: 300 + delay,
    easing: PULSE,
    delay,
    isReturning: true,
  });
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return (
    <Animated.View renderToHardwareTextureAndroid style={[styles.ring, { width, height: width }, pulse]}>
      {isGradient ? (
        <GradientCircleView
          size={width}
          borderWidth={BORDER}
          borderRadius={width / 2}
          color1={colors[0]}
          color2={colors[1]}
        />
      ) : (
        <Animated.View style={[styles.plain, { borderRadius: width / 2, borderColor: Colors[color] }]} />
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  ring: { position: 'absolute', top: 0, right: 0 },
  plain: { flex: 1, borderWidth: BORDER, backgroundColor: 'white', opacity: 0.6 },
});
