import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { ImageBasic } from './ImageBasic';

type Props = {
  uri: string;
  width?: DimensionValue;
  height?: DimensionValue;
  cover?: boolean;
  /** Aligned with the parent's bottom instead of its top. */
  end?: boolean;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
};

/** A background picture behind its siblings. */
export function ImageMask({ uri, width, height, cover, end, zIndex = -1, style }: Props) {
  const frameStyle: ViewStyle = {
    position: 'absolute',
    left: 0,
    ...(end ? { bottom: 0 } : { top: 0 }),
    zIndex,
    width,
    height,
    overflow: 'hidden',
  };
  return (
    <View style={[frameStyle, style]}>
      <ImageBasic asset={{ uri }} width={width} height={height} cover={cover} stretch />
    </View>
  );
}
