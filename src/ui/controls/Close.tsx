import type { StyleProp, ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { HEX } from '@/theme/HEX';
import { getSvgDimensions } from '@/ui/pictures/getSvgDimensions';

type Props = { color?: string; height?: number; width?: number; style?: StyleProp<ViewStyle> };

const CROSS =
  'M12 10.763 16.381 6.381A.875.875 0 0 1 17.619 7.619L13.237 12 17.619 16.381A.875.875 0 0 1 16.381 17.619L12 13.237 7.619 17.619A.875.875 0 0 1 6.381 16.381L10.763 12 6.381 7.619A.875.875 0 0 1 7.619 6.381Z';

export function Close({ color = HEX.carbon400, height = 24, width, style }: Props) {
  return (
    <Svg
      aria-hidden
      {...getSvgDimensions({ width, height, aspectRatio: 1 })}
      viewBox="0 0 24 24"
      fill="none"
      style={style}
    >
      <Path d={CROSS} fill={color} fillRule="evenodd" clipRule="evenodd" />
    </Svg>
  );
}
