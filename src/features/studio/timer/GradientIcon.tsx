import { useId } from 'react';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';

export interface GradientIconProps {
  height: number;
  /** Gradient from the top left to the bottom right. */
  colors: readonly [string, string];
}

interface Props extends GradientIconProps {
  path: string;
  /** Side of the square that the path is drawn for. */
  side: number;
}

export function GradientIcon({ height, colors, path, side }: Props) {
  const id = useId();
  return (
    <Svg aria-hidden width={height} height={height} viewBox={`0 0 ${side} ${side}`} fill="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={colors[0]} />
          <Stop offset="1" stopColor={colors[1]} />
        </LinearGradient>
      </Defs>
      <Path d={path} fill={`url(#${id})`} />
    </Svg>
  );
}
