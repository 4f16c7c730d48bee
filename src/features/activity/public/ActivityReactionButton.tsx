import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Colors } from '@/theme/Colors';
import { IMG_STUDIO } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';

const ACTIVE = ['#AE95FF', '#2694FF'] as const;

export interface ActivityReactionButtonProps {
  /** Who or what is applauded. Part of the spoken name, so that the buttons of different rows differ. */
  whose: string;
  count: number;
  /** Whether the signed-in user has clapped. */
  isReactionActive: boolean;
  isLoading: boolean;
  isDisabled: boolean;
  /** Removes the frame and the inner spacing. */
  hideBox?: boolean;
  onPress: () => unknown;
  /** Works even while presses are ignored. */
  onLongPress?: () => void;
}

export function ActivityReactionButton({
  whose,
  count,
  isReactionActive,
  isLoading,
  isDisabled,
  hideBox = false,
  onPress,
  onLongPress,
}: ActivityReactionButtonProps) {
  const [claps, setClaps] = useState(0);
  const clap = () => {
    if (isLoading || isDisabled) return;
    setClaps(claps + 1);
    return onPress();
  };
  return (
    <PlainPressable
      aria-label={`Clap for ${whose}, ${count} so far`}
      aria-selected={isReactionActive}
      aria-disabled={isDisabled}
      accessibilityHint={onLongPress && 'Hold to see who clapped'}
      onPress={clap}
      onLongPress={onLongPress}
    >
      <RadialGradientBorder
        colors={ACTIVE}
        strokeWidth={hideBox ? 0 : 1}
        borderRadius={Radius.M}
        isGradientEnabled={isReactionActive}
      >
        <View style={[styles.row, !hideBox && styles.box, !hideBox && !isReactionActive && styles.outline]}>
          <Animated.View key={claps} style={[count === 0 && styles.quiet, claps > 0 && clapping]}>
            <OKA.Image asset={{ uri: IMG_STUDIO.Clap }} width={24} height={24} />
          </Animated.View>
          <OKA.Text.Desc1 color="Pebble">{count}</OKA.Text.Desc1>
        </View>
      </RadialGradientBorder>
    </PlainPressable>
  );
}

const clapping = {
  animationName: {
    from: { transform: [{ scale: 1 }] },
    '50%': { transform: [{ scale: 1.35 }] },
    to: { transform: [{ scale: 1 }] },
  },
  animationDuration: '350ms',
  animationIterationCount: 2,
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  box: { paddingVertical: Space.XXS, paddingHorizontal: Space.S, borderRadius: Radius.XL },
  outline: { borderWidth: 1, borderColor: Colors.Vapor },
  quiet: { opacity: 0.5 },
});
