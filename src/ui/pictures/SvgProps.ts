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
