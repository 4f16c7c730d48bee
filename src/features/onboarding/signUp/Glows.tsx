import { useId } from 'react';
import { Circle, Defs, RadialGradient, Stop, Svg } from 'react-native-svg';
import { DIM_WIDTH, useScreenHeight } from '@/base/screen';

export interface Glow {
  color: string;
  /** Relative to the page's width, measured from its lower left corner. */
  x: number;
  y: number;
  radius: number;
  opacity: number;
}

export function Glows({ glows }: { glows: readonly Glow[] }) {
  const id = useId();
  const height = useScreenHeight();
  return (
    <Svg
      aria-hidden
      width={DIM_WIDTH}
      height={height}
      pointerEvents="none"
      style={{ position: 'absolute', top: 0, left: 0 }}
    >
      <Defs>
        {glows.map(({ color, opacity }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the drawing never changes
          <RadialGradient key={index} id={`${id}${index}`}>
            <Stop offset={0} stopColor={color} stopOpacity={opacity} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        ))}
      </Defs>
      {glows.map(({ x, y, radius }, index) => (
        <Circle
          // biome-ignore lint/suspicious/noArrayIndexKey: the drawing never changes
          key={index}
          cx={x * DIM_WIDTH}
          cy={height - y * DIM_WIDTH}
          r={radius * DIM_WIDTH}
          fill={`url(#${id}${index})`}
        />
      ))}
    </Svg>
  );
}
