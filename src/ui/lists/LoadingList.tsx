import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Space } from '@/theme/Space';
import { useIsLate } from '@/ui/layout/useIsLate';
import { Skeleton, type SkeletonProps } from '@/ui/pictures/Skeleton';

type Props = SkeletonProps & {
  count?: number;
  /** In points. */
  gap?: number;
  style?: StyleProp<ViewStyle>;
};

export const LoadingList = ({ count = 5, gap, style, ...skeleton }: Props) => (
  <View
    accessible
    role="progressbar"
    aria-label="Loading"
    // Its rows have no width of their own.
    style={[{ alignSelf: 'stretch', gap: gap || Space.M }, style]}
  >
    {[...Array(count).keys()].map((row) => (
      <Skeleton key={row} {...skeleton} />
    ))}
  </View>
);

/** A `LoadingList` that appears only after a moment, so that fast loads don't flicker. */
export const LateLoadingList = (props: ComponentProps<typeof LoadingList>) =>
  useIsLate() ? <LoadingList {...props} /> : <View />;
