import type { Point } from '../svg/shapes';
import type { Expression } from './face';
import type { Hold } from './hands';
import type { Stance } from './legs';

/** Points are relative to the base of the neck. Left and right are the viewer's. */
export interface Arm {
  elbow: Point;
  wrist: Point;
  hold: Hold;
  /** The hand's direction in degrees, clockwise from pointing right. By default, it continues the forearm. */
  hand?: number;
  /** The side of the hand that has the thumb: 1 is above when the hand points right. */
  thumb?: 1 | -1;
  /** Drawn in the hand, between palm and fingers, but not rotated with it. */
  item?: string;
  /** True if the arm is in front of the instrument. Otherwise it reaches behind, and only its fingers show. */
  isOver?: boolean;
  /** Swings the forearm around the elbow by so many degrees. What the hand holds keeps its direction. */
  swing?: { by: number; seconds: number; delay?: number };
}

export interface Pose {
  stance: Stance;
  expression: Expression;
  /** Degrees, clockwise. */
  tilt?: number;
  left: Arm;
  right: Arm;
  held?: string;
  /** What the head leans on or is partly hidden by. */
  leaning?: string;
  /** What is on the floor in front of the player, relative to the feet. The hands reach over it. */
  ground?: string;
  /** What the player sits on, relative to the feet. */
  seat?: string;
}
