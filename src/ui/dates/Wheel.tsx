import { useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKAText } from '@/ui/OKAText';

interface WheelProps {
  /** Name for screen readers. */
  label: string;
  values: readonly { value: number; text: string }[];
  value: number;
  onChange: (value: number) => void;
  isDark?: boolean;
}

export const WHEEL_ROW = 44;
/** Rows visible above and below the selected one. */
const BESIDE = 2;
const SCROLLING_MS = 500;

const blanks = [...Array(BESIDE).keys()].map((row) => <View key={row} style={{ height: WHEEL_ROW }} />);

/** Selects the value in the middle, by scrolling or by a tap on a value. */
export function Wheel({ label, values, value, onChange, isDark }: WheelProps) {
  const scroller = useRef<ScrollView>(null);
  /** Until then the wheel is scrolling to a tapped value, and the values that it passes aren't selected. */
  const arrivesAt = useRef(0);
  const chosen = values.findIndex((other) => other.value === value);

  // biome-ignore lint/correctness/useExhaustiveDependencies: afterwards the wheel leads and the value follows
  useLayoutEffect(() => scroller.current?.scrollTo({ y: chosen * WHEEL_ROW, animated: false }), []);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const middle = values[Math.round(nativeEvent.contentOffset.y / WHEEL_ROW)];
    if (middle && middle.value !== value && Date.now() > arrivesAt.current) onChange(middle.value);
  };
  const choose = (index: number) => {
    arrivesAt.current = Date.now() + SCROLLING_MS;
    scroller.current?.scrollTo({ y: index * WHEEL_ROW, animated: true });
    onChange(values[index]?.value ?? value);
  };

  return (
    <ScrollView
      ref={scroller}
      role="radiogroup"
      aria-label={label}
      // Browsers snap to rows because of `pagingEnabled`, phones because of `snapToInterval`.
      pagingEnabled
      snapToInterval={WHEEL_ROW}
      decelerationRate="fast"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      style={styles.wheel}
    >
      {blanks}
      {values.map((row, index) => (
        <PlainPressable
          key={row.value}
          role="radio"
          aria-label={row.text}
          aria-checked={index === chosen}
          onPress={() => choose(index)}
          style={styles.row}
        >
          <OKAText.Body1
            noLineHeight
            bold={index === chosen}
            color={index === chosen ? (isDark ? 'White' : 'Carbon') : isDark ? 'Gravity' : 'Pebble'}
          >
            {row.text}
          </OKAText.Body1>
        </PlainPressable>
      ))}
      {blanks}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: (2 * BESIDE + 1) * WHEEL_ROW },
  row: { height: WHEEL_ROW, alignItems: 'center', justifyContent: 'center' },
});
