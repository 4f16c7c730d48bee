import { View, type ViewStyle } from 'react-native';
import type { FadeMaskProps } from './FadeMask';

const DIRECTIONS = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' };

export function FadeMask({ children, stops, from, style }: FadeMaskProps) {
  const colors = stops.map(([offset, opacity]) => `rgba(0,0,0,${opacity}) ${100 * offset}%`);
  const maskImage = `linear-gradient(to ${DIRECTIONS[from]}, ${colors.join(', ')})`;
  return <View style={[style, { maskImage } as ViewStyle]}>{children}</View>;
}
