import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { SheetBaseGradient } from '@/ui/sheets/SheetBaseGradient';

/** Pins buttons to the bottom edge. The content above fades into their background. */
export function StickyGradient({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none">
      <SheetBaseGradient />
      <View style={[styles.buttons, { paddingBottom: bottom + Space.M }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: Space.XS, paddingHorizontal: Space.M } });
