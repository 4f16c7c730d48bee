import { angleBetween, type Point, step } from '../svg/shapes';
import { GRIP } from './hands';
import type { Arm } from './Pose';

const UPPER_ARM = 86;
const FOREARM = 80;
const SHOULDER_X = 48;
const SHOULDER_Y = 29;

interface Reach extends Omit<Arm, 'elbow' | 'wrist'> {
  /** What the hand closes around. */
  to: Point;
  hand: number;
  /** An arm that points at the viewer looks shorter. */
  length?: number;
  /** Elbows hang outwards and down unless told to lift. */
  isElbowUp?: boolean;
}

/** Bends an arm so that its hand gets where it has to be. */
export function reach(side: 'left' | 'right', { to, length = 1, isElbowUp = false, ...arm }: Reach): Arm {
  const sign = side === 'left' ? -1 : 1;
  const shoulder: Point = [sign * SHOULDER_X, SHOULDER_Y];
  const wrist = step(to, arm.hand, -GRIP[0]);
  const upper = UPPER_ARM * length;
  const lower = FOREARM * length;
  const distance = Math.min(Math.hypot(wrist[0] - shoulder[0], wrist[1] - shoulder[1]), upper + lower - 0.5);
  const cosine = (upper ** 2 + distance ** 2 - lower ** 2) / (2 * upper * distance);
  const bend = (Math.acos(Math.max(-1, Math.min(1, cosine))) * 180) / Math.PI;
  const heading = angleBetween(shoulder, wrist);
  return { ...arm, wrist, elbow: step(shoulder, heading - sign * bend * (isElbowUp ? -1 : 1), upper) };
}
