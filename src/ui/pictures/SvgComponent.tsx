import { Path, Svg } from 'react-native-svg';
import type { SvgProps } from './SvgProps';

export function SvgComponent({ paths, width, square = width, fillColor, strokeColor, small, xs }: SvgProps) {
  return (
    <Svg
      width={width}
      height={width}
      viewBox={square === width ? undefined : `0 0 ${square} ${square}`}
      fill="none"
    >
      {paths.map((path) => (
        <Path
          key={path}
          d={path}
          fill={fillColor}
          stroke={strokeColor}
          strokeWidth={small || xs ? 1.5 : 1.75}
          strokeLinecap="round"
          strokeLinejoin="round"
          fillRule="evenodd"
          clipRule="evenodd"
        />
      ))}
    </Svg>
  );
}
