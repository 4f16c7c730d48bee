import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const POINTS = {
  top: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
  bottom: { start: { x: 0, y: 1 }, end: { x: 0, y: 0 } },
  left: { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } },
  right: { start: { x: 1, y: 0 }, end: { x: 0, y: 0 } },
};

type Pair<T> = [T, T, ...T[]];

/** Opacity of the content at each offset: 0 is at the side `from`, 1 at the opposite side. */
export type FadeStops = readonly (readonly [offset: number, opacity: number])[];

export interface FadeMaskProps {
  children?: ReactNode;
  stops: FadeStops;
  from: 'top' | 'right' | 'bottom' | 'left';
  style?: StyleProp<ViewStyle>;
}

export const FadeMask = ({ children, stops, from, style }: FadeMaskProps) => (
  <MaskedView
    style={style}
    maskElement={
      <LinearGradient
        {...POINTS[from]}
        colors={stops.map(([, opacity]) => `rgba(0,0,0,${opacity})`) as Pair<string>}
        locations={stops.map(([offset]) => offset) as Pair<number>}
        style={StyleSheet.absoluteFill}
      />
    }
  >
    {children}
  </MaskedView>
);
