import type { Pose } from '../figure/Pose';
import { angleBetween, type Point, place, step } from '../svg/shapes';

/** How somebody plays one instrument. */
export interface Performance {
  pose: Pose;
  /** The room that player and instrument take: to the left, to the right and upwards, hair included. */
  extent: readonly [left: number, right: number, height: number];
}

interface Placed {
  drawing: string;
  /** Where a point of the instrument's own drawing ends up. */
  point: (x: number, y: number) => Point;
}

export function put(drawing: string, to: Point, degrees = 0, scale = 1): Placed {
  return {
    drawing: place(to, drawing, degrees, scale),
    point: (x, y) => step(to, degrees + angleBetween([0, 0], [x, y]), Math.hypot(x, y) * scale),
  };
}
