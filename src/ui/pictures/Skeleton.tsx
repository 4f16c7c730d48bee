import type { DimensionValue } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';

export interface SkeletonProps {
  width?: DimensionValue;
  height?: DimensionValue;
  colorMode?: 'light' | 'dark';
}

export const Skeleton = ({ width = '100%', height = Space.LL, colorMode = 'light' }: SkeletonProps) => (
  <Animated.View
    style={{
      width,
      height,
      borderRadius: Radius.XS,
      backgroundColor: colorMode === 'dark' ? Colors.CosmicHaze : Colors.Clay,
      animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
      animationDuration: '800ms',
      animationIterationCount: 'infinite',
      animationDirection: 'alternate',
    }}
  />
);
