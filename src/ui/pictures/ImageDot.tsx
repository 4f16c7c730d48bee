import { type StyleProp, View, type ViewStyle } from 'react-native';

import { type ColorName, Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';

type Props = { backgroundColor?: ColorName; borderColor?: ColorName; style?: StyleProp<ViewStyle> };

/** A status dot in the parent's top right corner. */
export function ImageDot({ backgroundColor = 'Ocean', borderColor, style }: Props) {
  const dotStyle: ViewStyle = {
    position: 'absolute',
    top: 0,
    right: -3,
    width: Width.Dot,
    height: Width.Dot,
    borderRadius: Radius.Round,
    backgroundColor: Colors[backgroundColor],
    borderColor: Colors[borderColor ?? 'Ocean'],
    borderWidth: borderColor ? 1 : 0,
  };
  return <View style={[dotStyle, style]} />;
}
