import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Space } from '@/theme/Space';
import { Skeleton, type SkeletonProps } from '@/ui/pictures/Skeleton';

type Props = SkeletonProps & {
  count?: number;
  /** In points. */
  gap?: number;
  style?: StyleProp<ViewStyle>;
};

export const LoadingList = ({ count = 5, gap, style, ...skeleton }: Props) => (
  <View accessible role="progressbar" aria-label="Loading" style={[{ gap: gap || Space.M }, style]}>
    {[...Array(count).keys()].map((row) => (
      <Skeleton key={row} {...skeleton} />
    ))}
  </View>
);
