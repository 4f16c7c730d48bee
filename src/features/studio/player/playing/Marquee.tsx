import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

interface Props {
  children: ReactNode;
  /** Milliseconds that the content takes to travel its own width. */
  duration: number;
}

/** Scrolls its content to the left in an endless loop. */
export function Marquee({ children, duration }: Props) {
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const offset = useSharedValue(0);
  const measure = (set: (width: number) => void) => (event: LayoutChangeEvent) =>
    set(event.nativeEvent.layout.width);

  useEffect(() => {
    if (contentWidth === 0) return;
    offset.value = 0;
    offset.value = withRepeat(withTiming(-contentWidth, { duration, easing: Easing.linear }), -1);
    return () => cancelAnimation(offset);
  }, [offset, contentWidth, duration]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));

  const copies = width && contentWidth ? Math.round(width / contentWidth) + 2 : 0;
  return (
    <View style={styles.window} onLayout={measure(setWidth)}>
      <View style={styles.measured} pointerEvents="none" aria-hidden>
        <View style={styles.copy} onLayout={measure(setContentWidth)}>
          {children}
        </View>
      </View>
      <Animated.View style={[styles.row, { width: copies * contentWidth }, moving]}>
        {[...Array(copies).keys()].map((copy) => (
          <View key={copy} style={styles.copy} aria-hidden={copy > 0}>
            {children}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  /** Wide enough for any text to fit on one line. */
  measured: { position: 'absolute', width: 10_000, flexDirection: 'row', opacity: 0 },
  /** As wide as all copies together, because Android wraps texts that are wider than their row. */
  row: { flexDirection: 'row' },
  copy: { flexShrink: 0 },
});
