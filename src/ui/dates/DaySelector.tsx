import { StyleSheet, View } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface DaySelectorProps extends Pick<PlainPressableProps, 'aria-label' | 'onPress'> {
  label: string;
  active: boolean;
  /** Adds a dot below the day on dark pages. */
  selected?: boolean;
  isDark?: boolean;
}

/** A weekday in a circle; `onPress` makes it a switch. */
export function DaySelector({
  label,
  active,
  selected,
  isDark,
  onPress,
  'aria-label': name,
}: DaySelectorProps) {
  const fill: ColorName = active ? (isDark ? 'Paper' : 'Carbon') : isDark ? 'Transparent' : 'Paper';
  const border: ColorName = !active && isDark ? 'CosmicHaze' : fill;
  const color: ColorName = active ? (isDark ? 'Carbon' : 'Paper') : isDark ? 'Gravity' : 'Stone';
  const style = [styles.circle, { backgroundColor: Colors[fill], borderColor: Colors[border] }];
  const text = (
    <OKA.Text.Overline noLineHeight color={color} style={styles.label} maxFontSizeMultiplier={1.5}>
      {label}
    </OKA.Text.Overline>
  );
  return (
    <View style={styles.column}>
      {onPress ? (
        <PlainPressable
          role="switch"
          aria-checked={active}
          aria-label={name ?? label}
          onPress={onPress}
          style={style}
        >
          {text}
        </PlainPressable>
      ) : (
        <View style={style}>{text}</View>
      )}
      {selected && <View style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Space.XS },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Space.XL,
    height: Space.XL,
    borderWidth: 1,
    borderRadius: Radius.Round,
  },
  label: { textTransform: 'uppercase' },
  dot: { width: 5, height: 5, borderRadius: Radius.Round, backgroundColor: Colors.Paper },
});
