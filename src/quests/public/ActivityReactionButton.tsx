import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';
import { Colors } from '@/ui/theme/Colors';
import { IMG_STUDIO } from '@/ui/theme/IMG_STUDIO';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';

const ACTIVE = ['#AE95FF', '#2694FF'] as const;

interface Props {
  count: number;
  /** The signed-in user has clapped. */
  isReactionActive: boolean;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** Claps, and how many there are. */
export function ActivityReactionButton({ count, isReactionActive, isLoading, isDisabled, onPress }: Props) {
  const [claps, setClaps] = useState(0);
  const clap = () => {
    if (isLoading) return;
    setClaps(claps + 1);
    onPress();
  };
  const content = (
    <View style={[styles.box, !isReactionActive && styles.outline]}>
      <Animated.View key={claps} style={[count === 0 && styles.quiet, claps > 0 && clapping]}>
        <OKA.Image asset={{ uri: IMG_STUDIO.Clap }} width={24} height={24} />
      </Animated.View>
      <OKA.Text.Desc1 color="Pebble">{count}</OKA.Text.Desc1>
    </View>
  );
  return (
    <PlainPressable
      aria-label={`Clap, ${count} so far`}
      aria-selected={isReactionActive}
      disabled={isDisabled}
      onPress={clap}
    >
      <RadialGradientBorder
        colors={ACTIVE}
        strokeWidth={1}
        borderRadius={Radius.M}
        isGradientEnabled={isReactionActive}
      >
        {content}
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
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXS,
    paddingVertical: Space.XXS,
    paddingHorizontal: Space.S,
    borderRadius: Radius.XL,
  },
  outline: { borderWidth: 1, borderColor: Colors.Vapor },
  quiet: { opacity: 0.5 },
});
