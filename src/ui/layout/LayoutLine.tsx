import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { LayoutSpacer } from './LayoutSpacer';

type Props = {
  color?: ColorName;
  lineType?: ViewStyle['borderStyle'];
  withMargin?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const LayoutLine = memo(function LayoutLine({
  color = 'Paper',
  lineType = 'solid',
  withMargin,
  style,
}: Props) {
  const lineStyle: ViewStyle = {
    width: '100%',
    borderWidth: 1,
    borderColor: Colors[color],
    borderStyle: lineType,
    opacity: 0.5,
  };
  return (
    <>
      {withMargin && <LayoutSpacer />}
      <View style={[lineStyle, style]} />
      {withMargin && <LayoutSpacer />}
    </>
  );
});
