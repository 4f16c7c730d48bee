import type { Point } from '../svg/shapes';
import type { Expression } from './face';
import type { Hold } from './hands';
import type { Stance } from './legs';

/** Points lie around the base of the neck. Left and right are the viewer's. */
export interface Arm {
  elbow: Point;
  wrist: Point;
  hold: Hold;
  /** The hand's direction, clockwise from the right; it goes on as the forearm does unless told otherwise. */
  hand?: number;
  /** Which side of the hand has the thumb: 1 is above a hand that points right. */
  thumb?: 1 | -1;
  /** Drawn around the hand's grip, between palm and fingers, not turned with the hand. */
  item?: string;
  /** An arm over the instrument; else it reaches behind it and only its fingers show. */
  isOver?: boolean;
  /** The forearm swings around the elbow by so many degrees. What the hand holds keeps its direction. */
  swing?: { by: number; seconds: number; delay?: number };
}

export interface Pose {
  stance: Stance;
  expression: Expression;
  /** Degrees, clockwise. */
  tilt?: number;
  left: Arm;
  right: Arm;
  /** What the arms hold. */
  held?: string;
  /** What the head leans on, or hides a part of. */
  leaning?: string;
  /** What stands on the floor before the player, drawn around the feet; the hands reach over it. */
  ground?: string;
  /** What the player sits on, drawn around the feet. */
  seat?: string;
}
