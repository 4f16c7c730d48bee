import { View } from 'react-native';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from './LayoutBox';

export type LayoutSpacerProps = { size?: SpaceSize; row?: boolean; onPress?: PressHandler };

/** Adds a gap below, or to the right with `row`. */
export function LayoutSpacer({ size = 'M', row, onPress }: LayoutSpacerProps) {
  const gap = <View style={row ? { marginRight: Space[size] } : { marginBottom: Space[size] }} />;
  if (!onPress) return gap;
  return (
    <LayoutBox padding="None" onPress={onPress} style={{ width: Width.Screen }}>
      {gap}
    </LayoutBox>
  );
}
