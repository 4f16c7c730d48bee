import { swing } from '../svg/motion';
import { along, angleBetween, line, type Point, place, step } from '../svg/shapes';
import { skinShade } from './face';
import { drawHand, GRIP } from './hands';
import type { Look } from './Look';
import { drawLimb } from './limbs';
import type { Arm } from './Pose';
import type { Top } from './tops';

/** An arm that reaches behind an instrument shows its fingers in front. */
interface DrawnArm {
  behind: string;
  front: string;
}

/** One half of an arm or sleeve, which narrows from end to end. */
function drawTube(
  from: Point,
  to: Point,
  [wide, narrow]: readonly [number, number],
  color: string,
  shadow?: string,
) {
  return drawLimb(
    [
      { point: from, radius: wide },
      { point: to, radius: narrow },
    ],
    color,
    shadow,
  );
}

/** Stripes around a sleeve and one along it. */
function drawCheck(from: Point, to: Point, radius: number, color: string): string {
  const across = angleBetween(from, to) + 90;
  const rings = [0.1, 0.42, 0.74].map((share) => {
    const middle = along(from, to, share);
    return `M${step(middle, across, radius).join(' ')}L${step(middle, across, -radius).join(' ')}`;
  });
  return line(`M${from.join(' ')}L${to.join(' ')}${rings.join('')}`, color, 7, 'opacity=".34"');
}

function drawSleeves(
  top: Top,
  topColor: string,
  shoulder: Point,
  { elbow, wrist }: Arm,
): [upper: string, lower: string] {
  const color = top.sleeveColor ?? topColor;
  if (top.sleeve === 'none') {
    return ['', ''];
  }
  if (top.sleeve === 'short') {
    return [drawTube(shoulder, along(shoulder, elbow, 0.55), [18, 18], color), ''];
  }
  const end = along(elbow, wrist, 0.86);
  const check = (from: Point, to: Point, radius: number) =>
    top.checkColor ? drawCheck(from, to, radius, top.checkColor) : '';
  return [
    drawTube(shoulder, elbow, [18, 15.5], color) + check(shoulder, elbow, 11),
    drawTube(elbow, end, [15.5, 12.5], color) +
      check(elbow, end, 9) +
      (top.cuffColor ? drawTube(along(elbow, wrist, 0.78), end, [13.5, 13], top.cuffColor) : ''),
  ];
}

export function drawArm({ skin }: Look, top: Top, topColor: string, shoulder: Point, arm: Arm): DrawnArm {
  const { elbow, wrist } = arm;
  const degrees = arm.hand ?? angleBetween(elbow, wrist);
  const shadow = skinShade(skin, 0.34);
  const [upperSleeve, lowerSleeve] = drawSleeves(top, topColor, shoulder, arm);

  const { by, seconds, delay } = arm.swing ?? { by: 0, seconds: 0 };
  const move = (content: string, pivot: Point, degreesBy: number) =>
    by && content ? swing(pivot, degreesBy, seconds, content, delay) : content;
  const hand = drawHand(arm.hold, skin);
  const placeHand = (part: string) =>
    part ? place(wrist, `<g transform="scale(1 ${arm.thumb ?? 1})">${part}</g>`, degrees) : '';
  const grip = step(wrist, degrees, GRIP[0]);

  const upper = drawTube(shoulder, elbow, [14, 12], skin, shadow) + upperSleeve;
  const lower = [
    drawTube(elbow, wrist, [12, 9.5], skin, shadow),
    lowerSleeve,
    placeHand(hand.palm),
    arm.item ? move(place(grip, arm.item), grip, -by) : '',
  ].join('');
  const fingers = placeHand(hand.fingers);
  return arm.isOver
    ? { behind: '', front: upper + move(lower + fingers, elbow, by) }
    : { behind: upper + move(lower, elbow, by), front: move(fingers, elbow, by) };
}
