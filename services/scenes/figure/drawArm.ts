import { shaded } from '../svg/colors';
import { swing } from '../svg/motion';
import { along, angleBetween, type Point, place, step } from '../svg/shapes';
import { skinShade } from './face';
import { drawHand, GRIP } from './hands';
import type { Look } from './Look';
import { drawLimb, type Joint } from './limbs';
import type { Arm } from './Pose';
import type { Top } from './tops';

/** An arm that reaches behind an instrument shows its fingers in front. */
interface DrawnArm {
  behind: string;
  front: string;
}

export function drawArm(look: Look, top: Top, topColor: string, shoulder: Point, arm: Arm): DrawnArm {
  const { elbow, wrist } = arm;
  const sleeveColor = top.sleeveColor ?? topColor;
  const limb = (from: Joint, to: Joint, color: string, shadow: string) => drawLimb([from, to], color, shadow);
  const skinLimb = (from: Point, fromRadius: number, to: Point, toRadius: number) =>
    limb(
      { point: from, radius: fromRadius },
      { point: to, radius: toRadius },
      look.skin,
      skinShade(look.skin, 0.34),
    );
  const sleeve = (from: Point, fromRadius: number, to: Point, toRadius: number, color = sleeveColor) =>
    limb({ point: from, radius: fromRadius }, { point: to, radius: toRadius }, color, shaded(color, 0.24));

  const upper =
    skinLimb(shoulder, 14, elbow, 12) +
    (top.sleeve === 'none'
      ? ''
      : sleeve(
          shoulder,
          18,
          top.sleeve === 'short' ? along(shoulder, elbow, 0.55) : elbow,
          top.sleeve === 'short' ? 18 : 15.5,
        ));
  const cuffStart = along(elbow, wrist, 0.78);
  const cuffEnd = along(elbow, wrist, 0.86);
  const forearm =
    skinLimb(elbow, 12, wrist, 9.5) +
    (top.sleeve === 'long'
      ? sleeve(elbow, 15.5, cuffEnd, 12.5) +
        (top.cuffColor ? sleeve(cuffStart, 13.5, cuffEnd, 13, top.cuffColor) : '')
      : '');

  const degrees = arm.hand ?? angleBetween(elbow, wrist);
  const hand = drawHand(arm.hold, look.skin);
  const placeHand = (part: string) =>
    part ? place(wrist, `<g transform="scale(1 ${arm.thumb ?? 1})">${part}</g>`, degrees) : '';
  const { by, seconds, delay } = arm.swing ?? { by: 0, seconds: 0 };
  const moving = (content: string, pivot: Point, degreesBy: number) =>
    by && content ? swing(pivot, degreesBy, seconds, content, delay) : content;
  const gripPoint = step(wrist, degrees, GRIP[0]);
  const item = arm.item ? moving(place(gripPoint, arm.item), gripPoint, -by) : '';
  const palm = forearm + placeHand(hand.palm);
  const fingers = placeHand(hand.fingers);
  return arm.isOver
    ? { behind: '', front: upper + moving(palm + item + fingers, elbow, by) }
    : { behind: upper + moving(palm + item, elbow, by), front: moving(fingers, elbow, by) };
}
