import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NAV_HEIGHT } from '@/base/screen';
import type { ColorName } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

export interface TabBarButtonProps {
  label: string;
  active: boolean;
  onPress: () => void;
  hasDot?: boolean;
  /** Read out instead of the label. */
  'aria-label'?: string;
  activeColor?: ColorName;
  minWidth?: number;
  children?: ReactNode;
}

export function TabBarButton({
  label,
  active,
  onPress,
  hasDot,
  'aria-label': spoken = label,
  activeColor = 'CosmicHaze',
  minWidth = 60,
  children,
}: TabBarButtonProps) {
  return (
    <PlainPressable
      aria-label={hasDot ? `${spoken}, new` : spoken}
      aria-selected={active}
      onPress={onPress}
      style={[styles.button, { minWidth }]}
    >
      <View pointerEvents="none" style={styles.content}>
        <View>
          {children}
          {hasDot && <OKA.Dot style={styles.dot} />}
        </View>
        <OKA.Space.XXXS />
        <OKA.Text.Desc2
          numberOfLines={1}
          maxFontSizeMultiplier={1.3}
          color={active ? activeColor : 'Pebble'}
          style={styles.label}
        >
          {label}
        </OKA.Text.Desc2>
        <OKA.Space.S />
      </View>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  button: { flexShrink: 1, height: NAV_HEIGHT, paddingTop: Space.XXXS, borderRadius: Radius.Round },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dot: { top: -2, right: -6 },
  label: { fontSize: 10, lineHeight: undefined },
});
