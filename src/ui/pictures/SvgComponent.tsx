import { Path, Svg } from 'react-native-svg';

export interface SvgProps {
  paths: readonly string[];
  width: number;
  /** Side of the square that the paths were drawn for, if it isn't `width`; the drawing is scaled to fit. */
  square?: number;
  fillColor: string;
  strokeColor: string;
  small?: boolean;
  xs?: boolean;
}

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
