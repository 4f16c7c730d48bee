import { shaded } from '../svg/colors';
import { capsule, type Point, shape } from '../svg/shapes';

export interface Joint {
  point: Point;
  radius: number;
}

/** An arm, leg, sleeve or trouser leg: a bent tube with its shadow along the lower right edge. */
export function drawLimb(joints: readonly Joint[], color: string, shadow = shaded(color)): string {
  const tube = (inset: number, shift: number) =>
    joints
      .slice(1)
      .map((to, index) => {
        const from = joints[index] ?? to;
        const moved = ([x, y]: Point): Point => [x - shift, y - shift * 0.6];
        return capsule(moved(from.point), from.radius - inset, moved(to.point), to.radius - inset);
      })
      .join('');
  return shape(tube(0, 0), shadow) + shape(tube(1.6, 1.5), color);
}
