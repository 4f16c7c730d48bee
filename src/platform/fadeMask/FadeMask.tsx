import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { FadeMaskProps } from './FadeMaskProps';

const POINTS = {
  top: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
  bottom: { start: { x: 0, y: 1 }, end: { x: 0, y: 0 } },
  left: { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } },
  right: { start: { x: 1, y: 0 }, end: { x: 0, y: 0 } },
};

type Pair<T> = [T, T, ...T[]];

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
