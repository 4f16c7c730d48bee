import { lit, shaded } from '../svg/colors';
import { drift, swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import { along, angleBetween, capsule, group, type Point, place, shape, step } from '../svg/shapes';
import { ACCESSORIES } from './accessories';
import { drawFace, skinShade } from './face';
import { drawHair } from './hair';
import { drawHand, GRIP } from './hands';
import type { Look } from './Look';
import { drawLegs, type Stance } from './legs';
import { drawLimb, type Joint } from './limbs';
import type { Arm, Pose } from './Pose';
import { TOPS, type Top } from './tops';

/** How high above the floor the base of the neck is. */
export const NECK_HEIGHT: Readonly<Record<Stance, number>> = { standing: 440, seated: 372, sideways: 372 };

/** The middle of the head. */
const HEAD: Point = [0, -78];
const HEAD_SIZE = 1.14;

const TORSO = {
  body_01:
    'M-18-4C-32 4-54 6-63 22-68 40-58 84-54 116-52 140-55 160-56 176Q0 190 56 176C55 160 52 140 54 116 58 84 68 40 63 22 54 6 32 4 18-4Q0 8-18-4Z',
  body_02:
    'M-17-4C-30 4-48 7-56 22-61 40-50 70-46 104-45 132-54 156-57 176Q0 190 57 176C54 156 45 132 46 104 50 70 61 40 56 22 48 7 30 4 17-4Q0 8-17-4Z',
};

const SHOULDER = { body_01: [50, 29], body_02: [44, 29] } as const;

function drawTorso(look: Look, top: Top, color: string): string {
  const clip = `torso-${look.body}`;
  return [
    `<clipPath id="${clip}"><path d="${TORSO[look.body]}"/></clipPath>`,
    shape(capsule([0, -34], 15, [0, 2], 17), skinShade(look.skin, 0.22)),
    shape(TORSO[look.body], gradient(lit(color, 0.12), shaded(color, 0.12), 'slant')),
    `<g clip-path="url(#${clip})">`,
    top.cloth?.(color) ?? '',
    shape('M64 0H90V200H30Q58 110 64 0Z', '#2b1650', 'opacity=".13"'),
    '</g>',
    shape('M-17-6Q0 12 17-6 15 2 0 12-15 2-17-6Z', skinShade(look.skin, 0.14)),
    top.collar?.(color) ?? '',
  ].join('');
}

interface DrawnArm {
  behind: string;
  front: string;
}

function drawArm(look: Look, top: Top, topColor: string, side: -1 | 1, arm: Arm): DrawnArm {
  const [x, y] = SHOULDER[look.body];
  const shoulder: Point = [side * x, y];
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

/** A whole person with what they hold, standing or sitting at 0 0 on the floor. */
export function drawPerson(look: Look, pose: Pose): string {
  const top = TOPS[look.top] ?? (TOPS.top_02 as Top);
  const color = look.topColor ?? top.color;
  const hair = drawHair(look.hairStyle, look.hairColor);
  const onHead = (content: string) => place(HEAD, content, pose.tilt, HEAD_SIZE);
  const head = onHead(
    drawFace(look, pose.expression) +
      hair.front +
      (ACCESSORIES[look.accessory]?.(pose.expression.turn * 11) ?? ''),
  );
  const left = drawArm(look, top, color, -1, pose.left);
  const right = drawArm(look, top, color, 1, pose.right);
  const legs = drawLegs(look, pose.stance);
  const upper = (content: string) =>
    group(`translate(0 ${-NECK_HEIGHT[pose.stance]})`, drift([0, -2.4], 2.4, content));
  const isStanding = pose.stance === 'standing';
  return [
    isStanding ? legs : '',
    upper(onHead(hair.back) + drawTorso(look, top, color)),
    isStanding ? '' : legs,
    upper(
      [
        pose.isHeadOver ? '' : head,
        left.behind,
        right.behind,
        pose.held ?? '',
        pose.isHeadOver ? head : '',
        left.front,
        right.front,
      ].join(''),
    ),
  ].join('');
}
