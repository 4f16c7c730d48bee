import { useEffect, useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Defs, Rect, Stop, Svg, LinearGradient as SvgLinearGradient } from 'react-native-svg';

export const VERTICAL_GRADIENT_PROPS = { x1: 0, x2: 0, y1: 0, y2: 1 };
const HORIZONTAL_GRADIENT_PROPS = { x1: 0, x2: 1, y1: 0, y2: 0 };

const AnimatedRect = Animated.createAnimatedComponent(Rect);

type Props = {
  colors: readonly { readonly color: string; readonly offset: number }[];
  width: number;
  height: number;
  vertical?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A bar of colours that animates to a new width, as progress bars need. */
export function LinearGradient({ colors, width, height, vertical = true, style }: Props) {
  const gradientId = useId();
  const drawnWidth = useSharedValue(width);
  useEffect(() => {
    drawnWidth.value = withTiming(width);
  }, [drawnWidth, width]);
  const animatedProps = useAnimatedProps(() => ({ width: drawnWidth.value }));

  return (
    <Svg aria-hidden width={width} height={height} viewBox={`0 0 ${width} ${height}`} style={style}>
      <Defs>
        <SvgLinearGradient
          id={gradientId}
          {...(vertical ? VERTICAL_GRADIENT_PROPS : HORIZONTAL_GRADIENT_PROPS)}
        >
          {colors.map(({ color, offset }) => (
            <Stop key={offset} offset={offset} stopColor={color} />
          ))}
        </SvgLinearGradient>
      </Defs>
      <AnimatedRect animatedProps={animatedProps} height={height} fill={`url(#${gradientId})`} />
    </Svg>
  );
}
