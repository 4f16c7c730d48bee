import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** From the first side to the last: how much of the content shows at which part of the way. */
export type FadeStops = readonly (readonly [offset: number, opacity: number])[];

export interface FadeMaskProps {
  children?: ReactNode;
  stops: FadeStops;
  /** The side at which the stops begin. */
  from: 'top' | 'right' | 'bottom' | 'left';
  style?: StyleProp<ViewStyle>;
}
