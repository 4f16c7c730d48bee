import type { Pose } from '../figure/Pose';
import { angleBetween, type Point, place, step } from '../svg/shapes';

/** How a person holds and plays an instrument. */
export interface Performance {
  pose: Pose;
  /** The space that player and instrument need to the left, to the right and upwards, including the hair. */
  extent: readonly [left: number, right: number, height: number];
}

interface Placed {
  drawing: string;
  /** Converts a point of the instrument's own drawing to its point in the picture. */
  point: (x: number, y: number) => Point;
}

export function put(drawing: string, to: Point, degrees = 0, scale = 1): Placed {
  return {
    drawing: place(to, drawing, degrees, scale),
    point: (x, y) => step(to, degrees + angleBetween([0, 0], [x, y]), Math.hypot(x, y) * scale),
  };
}
