import { lit, shaded } from '../svg/colors';
import { angleBetween, at, capsule, type Point, round, shape, step } from '../svg/shapes';

export interface Joint {
  point: Point;
  radius: number;
}

/** Where the light comes from, in degrees: the upper left. */
const LIGHT = 225;

/** A band of light or shadow along one side of a limb, which tapers towards the joints. */
function drawBand(from: Joint, to: Joint, isLit: boolean): string {
  const across = angleBetween(from.point, to.point) + 90;
  const facing = Math.cos(((across - LIGHT) * Math.PI) / 180);
  const side = facing > 0 === isLit ? 1 : -1;
  const depth = Math.abs(facing) * (isLit ? 0.5 : 1.5);
  const edge = ({ point, radius }: Joint) => step(point, across, side * (radius - 1.2));
  const middle: Point = [(from.point[0] + to.point[0]) / 2, (from.point[1] + to.point[1]) / 2];
  const radius = (from.radius + to.radius) / 2;
  return `M${at(edge(from))}L${at(edge(to))}Q${at(step(middle, across, side * radius * (1 - depth)))} ${at(edge(from))}Z`;
}

/** Round at its start, and cut off at its end, where the cloth hangs open. */
function drawOpenTube(from: Joint, to: Joint): string {
  const heading = angleBetween(from.point, to.point);
  const side = ({ point, radius }: Joint, way: 1 | -1) => at(step(point, heading + way * 90, radius));
  const radius = round(from.radius);
  return `M${side(from, 1)}L${side(to, 1)}Q${at(step(to.point, heading, to.radius * 0.5))} ${side(to, -1)}L${side(from, -1)}A${radius} ${radius} 0 0 0 ${side(from, 1)}Z`;
}

export function drawLimb(
  joints: readonly Joint[],
  color: string,
  { shadow = shaded(color), isOpen = false } = {},
): string {
  const halves = joints.slice(1).map((to, index) => [joints[index] ?? to, to] as const);
  const draw = (path: (from: Joint, to: Joint) => string) =>
    halves.map(([from, to]) => path(from, to)).join('');
  return (
    shape(
      draw((from, to) =>
        isOpen && to === joints.at(-1)
          ? drawOpenTube(from, to)
          : capsule(from.point, from.radius, to.point, to.radius),
      ),
      color,
    ) +
    shape(
      draw((from, to) => drawBand(from, to, false)),
      shadow,
    ) +
    shape(
      draw((from, to) => drawBand(from, to, true)),
      lit(color, 0.22),
      'opacity=".55"',
    )
  );
}
