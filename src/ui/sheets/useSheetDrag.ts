import { useEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Released above this speed, in points per second, a panel continues in the direction of the drag. */
const FAST = 600;
/** A panel dragged this far below its position closes, in points. */
const CLOSING_DISTANCE = 160;

/** The two heights of a panel, in points. */
export type SheetHeights = readonly [lower: number, upper: number];

interface Options {
  isEnabled: boolean;
  /** Without them the panel is as high as its content. */
  heights?: SheetHeights;
  isRaised: boolean;
  /** Duration of the animations after the finger is lifted. */
  duration: number;
  onSwipe: () => void;
}

/** Drags a panel down until it closes, and between its two heights if it has them. */
export function useSheetDrag({ isEnabled, heights, isRaised, duration, onSwipe }: Options) {
  const [lower, upper] = heights ?? [0, 0];
  const range = upper - lower;
  /** 0 at the lower height, 1 at the upper. */
  const raised = useSharedValue(0);
  const raisedBefore = useSharedValue(0);
  const dragged = useSharedValue(0);

  useEffect(() => {
    if (isRaised) raised.value = withTiming(1, { duration });
  }, [isRaised, raised, duration]);

  const pan = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetY(heights ? [-12, 12] : 12)
    .failOffsetX([-24, 24])
    .onStart(() => {
      raisedBefore.value = raised.value;
    })
    .onUpdate(({ translationY }) => {
      const above = raisedBefore.value * range - translationY;
      raised.value = range && Math.min(1, Math.max(0, above / range));
      dragged.value = Math.max(0, -above);
    })
    .onEnd(({ velocityY }) => {
      const isPulled = dragged.value > 0 && velocityY > FAST;
      if (isPulled || dragged.value > CLOSING_DISTANCE) scheduleOnRN(onSwipe);
      const isFast = Math.abs(velocityY) > FAST;
      const goesUp = isFast ? velocityY < 0 : raised.value > 0.5;
      raised.value = withTiming(goesUp ? 1 : 0, { duration });
    })
    .onFinalize(() => {
      dragged.value = withTiming(0, { duration });
    });

  const heightStyle = useAnimatedStyle(() => (upper ? { height: lower + raised.value * range } : {}));
  return { pan, dragged, heightStyle };
}
