import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Opacity of the content at each offset: 0 is at the side `from`, 1 at the opposite side. */
export type FadeStops = readonly (readonly [offset: number, opacity: number])[];

export interface FadeMaskProps {
  children?: ReactNode;
  stops: FadeStops;
  from: 'top' | 'right' | 'bottom' | 'left';
  style?: StyleProp<ViewStyle>;
}
