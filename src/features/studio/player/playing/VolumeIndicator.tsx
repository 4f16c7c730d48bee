import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useStudioVolume } from '@/features/studio/engine/public/studioHooks';
import { Colors } from '@/theme/Colors';

const AUDIBLE = 8;
const RISE_MS = 300;
const FALL_MS = 600;

/** Height of each line at rest and at its peak, as a fraction of the indicator's size. */
const LINES = [
  { rest: 0.25, high: 0.55, color: Colors.Sky },
  { rest: 0.45, high: 1, color: Colors.Starflower },
  { rest: 0.35, high: 0.75, color: Colors.Starflower },
  { rest: 0.25, high: 0.5, color: Colors.Sky },
];

/** Lines that jump whenever the studio's volume changes. */
export function VolumeIndicator({ size = 14 }: { size?: number }) {
  const leap = useSharedValue(0);
  return (
    <View style={[styles.lines, { width: size, height: size }]}>
      <Leaps leap={leap} />
      {LINES.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
        <Line key={index} {...line} size={size} leap={leap} />
      ))}
    </View>
  );
}

/** Renders nothing. It subscribes to the volume, so that the lines don't re-render with it. */
function Leaps({ leap }: { leap: SharedValue<number> }) {
  const volume = useStudioVolume();
  useEffect(() => {
    if (volume <= AUDIBLE) return;
    leap.value = withSequence(withTiming(1, { duration: RISE_MS }), withTiming(0, { duration: FALL_MS }));
  }, [leap, volume]);
  return null;
}

type LineProps = (typeof LINES)[number] & { size: number; leap: SharedValue<number> };

function Line({ rest, high, color, size, leap }: LineProps) {
  const style = useAnimatedStyle(() => ({ height: size * (rest + (high - rest) * leap.value) }));
  return (
    <Animated.View style={[{ width: size / 7, borderRadius: size / 14, backgroundColor: color }, style]} />
  );
}

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
