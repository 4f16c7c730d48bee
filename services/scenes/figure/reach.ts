import { angleBetween, type Point, step } from '../svg/shapes';
import { GRIP } from './hands';
import type { Arm } from './Pose';

const UPPER_ARM = 86;
const FOREARM = 80;
const SHOULDER_X = 48;
const SHOULDER_Y = 29;

interface Reach extends Omit<Arm, 'elbow' | 'wrist'> {
  /** The point that the hand closes around. */
  to: Point;
  hand: number;
  /** Less than 1 for an arm that points at the viewer, since it looks shorter. */
  length?: number;
  /** By default, elbows hang down and outwards. */
  elbow?: Point;
}

/** Bends the arm so that its hand reaches `to`. */
export function reach(side: 'left' | 'right', { to, length = 1, elbow, ...arm }: Reach): Arm {
  const sign = side === 'left' ? -1 : 1;
  const shoulder: Point = [sign * SHOULDER_X, SHOULDER_Y];
  const wrist = step(to, arm.hand, -GRIP[0]);
  if (elbow) {
    return { ...arm, wrist, elbow };
  }
  const upper = UPPER_ARM * length;
  const lower = FOREARM * length;
  const distance = Math.min(Math.hypot(wrist[0] - shoulder[0], wrist[1] - shoulder[1]), upper + lower - 0.5);
  const cosine = (upper ** 2 + distance ** 2 - lower ** 2) / (2 * upper * distance);
  const bend = (Math.acos(Math.max(-1, Math.min(1, cosine))) * 180) / Math.PI;
  const heading = angleBetween(shoulder, wrist);
  const elbows = [heading - bend, heading + bend].map((degrees) => step(shoulder, degrees, upper));
  const hang = ([x, y]: Point) => y + sign * x * 0.9;
  const [first, second] = elbows as [Point, Point];
  return { ...arm, wrist, elbow: hang(first) > hang(second) ? first : second };
}
