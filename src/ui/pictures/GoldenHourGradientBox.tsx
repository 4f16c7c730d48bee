import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Radius } from '@/theme/Radius';

const VARIANTS = {
  studioInstrument: { colors: ['#FDEFBF', '#FC8337'], locations: [0.4, 1], opacity: 0.92 },
} as const;

/** Fills its parent with a golden gradient and centres its children. */
export function GoldenHourGradientBox({
  variant,
  children,
}: PropsWithChildren<{ variant: keyof typeof VARIANTS }>) {
  const { colors, locations, opacity } = VARIANTS[variant];
  return (
    <LinearGradient
      colors={colors}
      locations={locations}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.box, { opacity }]}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.Round,
  },
});
