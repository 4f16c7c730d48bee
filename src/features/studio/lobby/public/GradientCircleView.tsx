import { memo, useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';

interface Props {
  size: number;
  borderWidth: number;
  borderRadius: number;
  color1: string;
  color2: string;
  style?: StyleProp<ViewStyle>;
}

/** A circular outline with a gradient of two colours. */
export const GradientCircleView = memo(function GradientCircleView({
  size,
  borderWidth,
  borderRadius,
  color1,
  color2,
  style,
}: Props) {
  const id = `borderGradient-${useId()}`;
  const side = size - borderWidth;
  return (
    <Svg aria-hidden width={size} height={size} style={style}>
      <Defs>
        <RadialGradient id={id} cx="60%" cy="70%" r="90%">
          <Stop offset={0.1} stopColor={color1} />
          <Stop offset={1} stopColor={color2} />
        </RadialGradient>
      </Defs>
      <Rect
        x={borderWidth / 2}
        y={borderWidth / 2}
        width={side}
        height={side}
        rx={borderRadius}
        ry={borderRadius}
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={borderWidth}
      />
    </Svg>
  );
});
