import { type ReactNode, useId, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';

type Props = {
  children?: ReactNode;
  colors: readonly [string, string];
  strokeWidth?: number;
  borderRadius?: number;
  fill?: string;
  isGradientEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const DEFAULT_STROKE = 4;

/** A rounded outline whose gradient spreads from below the middle. */
export function RadialGradientBorder({
  children,
  colors,
  strokeWidth = DEFAULT_STROKE,
  borderRadius = 12,
  fill = 'none',
  isGradientEnabled = true,
  style,
}: Props) {
  const gradientId = useId();
  const [size, setSize] = useState<{ width: number; height: number }>();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    if (width <= 0 || height <= 0) return;
    setSize((known) => (known?.width === width && known.height === height ? known : { width, height }));
  };

  if (!size || !isGradientEnabled) {
    return (
      <View style={[{ position: 'relative' }, style]} onLayout={onLayout}>
        {children}
      </View>
    );
  }

  const { width, height } = size;
  const stroke = Number.isFinite(strokeWidth) ? strokeWidth : DEFAULT_STROKE;
  return (
    <View style={[{ position: 'relative' }, style]} onLayout={onLayout}>
      <Svg
        aria-hidden
        width={width}
        height={height}
        viewBox={`0 0 ${width} ${height}`}
        fill={fill}
        pointerEvents="none"
        style={{ position: 'absolute', top: 0, left: 0 }}
      >
        <Defs>
          <RadialGradient
            id={gradientId}
            gradientUnits="userSpaceOnUse"
            cx={width * 0.5}
            cy={height * 0.8}
            rx={width * 0.8}
            ry={height * 0.8}
            r="80%"
          >
            <Stop offset={0.3} stopColor={colors[0]} />
            <Stop offset={1} stopColor={colors[1]} />
          </RadialGradient>
        </Defs>
        <Rect
          x={stroke / 2}
          y={stroke / 2}
          width={Math.max(0, width - stroke)}
          height={Math.max(0, height - stroke)}
          rx={borderRadius}
          stroke={`url(#${gradientId})`}
          strokeWidth={stroke}
          fill="none"
        />
      </Svg>
      <View style={{ padding: stroke }}>{children}</View>
    </View>
  );
}
