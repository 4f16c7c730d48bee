export interface SvgProps {
  paths: readonly string[];
  width: number;
  /** Side of the square that the paths are drawn for, where it isn't `width`: the drawing is fitted. */
  square?: number;
  fillColor: string;
  strokeColor: string;
  small?: boolean;
  xs?: boolean;
}
