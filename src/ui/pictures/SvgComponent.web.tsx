import type { SvgProps } from './SvgComponent';

/**
 * The browser's own SVG elements: a page has dozens of icons, and the phone's components are ten times slower here.
 */
export const SvgComponent = ({
  paths,
  width,
  square = width,
  fillColor,
  strokeColor,
  small,
  xs,
}: SvgProps) => (
  <svg
    aria-hidden
    width={width}
    height={width}
    viewBox={square === width ? undefined : `0 0 ${square} ${square}`}
    fill={fillColor}
    stroke={strokeColor}
    strokeWidth={small || xs ? 1.5 : 1.75}
    strokeLinecap="round"
    strokeLinejoin="round"
    fillRule="evenodd"
    clipRule="evenodd"
  >
    {paths.map((path) => (
      <path key={path} d={path} />
    ))}
  </svg>
);
