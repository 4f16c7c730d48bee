import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';

interface Props {
  title: string;
  description: string;
  onPress: PressHandler;
  /** Moves the pointer, which is in the middle of the top edge by default. */
  style?: StyleProp<ViewStyle>;
  /** Moves the box, which is below the top bar by default. */
  containerStyle?: StyleProp<ViewStyle>;
}

export function TooltipBox({ title, description, onPress, style, containerStyle }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <PlainPressable
      aria-label={`${title} ${description}`}
      onPress={onPress}
      style={[styles.box, { top: top + NAV_TOP_HEIGHT + Space.S }, containerStyle]}
    >
      <View style={[styles.pointer, style]} />
      <View style={styles.texts}>
        <OKA.Text.H5 white>{title}</OKA.Text.H5>
        <OKA.Text.Desc1 color="Gravity">{description}</OKA.Text.Desc1>
      </View>
      <OKA.Svg xs icon="Plus_XS" color="Gravity" style={styles.close} />
    </PlainPressable>
  );
}

const POINTER = 14;

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: Space.M,
    zIndex: 100,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Space.S,
    width: (Width.Screen * 2) / 3 + Space.L,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.DeepSpace,
  },
  pointer: {
    position: 'absolute',
    top: -POINTER / 2,
    left: '50%',
    width: POINTER,
    height: POINTER,
    backgroundColor: Colors.DeepSpace,
    transform: [{ rotate: '45deg' }],
  },
  texts: { flex: 1, gap: Space.XXS },
  close: { transform: [{ rotate: '45deg' }] },
});
