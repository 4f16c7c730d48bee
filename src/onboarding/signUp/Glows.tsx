import { useId } from 'react';
import { Circle, Defs, RadialGradient, Stop, Svg } from 'react-native-svg';

export interface Glow {
  color: string;
  /** In shares of the page's width, from its lower left corner upwards. */
  x: number;
  y: number;
  radius: number;
  opacity: number;
}

/** Soft lights along the lower edge of a page, each fading to nothing. */
export function Glows({ glows, width, height }: { glows: readonly Glow[]; width: number; height: number }) {
  const id = useId();
  return (
    <Svg width={width} height={height} pointerEvents="none" style={{ position: 'absolute', top: 0, left: 0 }}>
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
          cx={x * width}
          cy={height - y * width}
          r={radius * width}
          fill={`url(#${id}${index})`}
        />
      ))}
    </Svg>
  );
}
