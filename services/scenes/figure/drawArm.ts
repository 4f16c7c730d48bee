/*
 * Builds the SVG markup of one arm from shoulder, elbow and wrist points, with its sleeve, hand
 * and held item. The upper arm stays still, while the forearm, lower sleeve, hand and item form
 * one string that can swing around the elbow. The result is split in two so that the caller can
 * paint an instrument between the arm and its fingers. Both parts must therefore swing with the
 * same pivot, angle and timing, or the fingers would come off the palm.
 */
import { lit, shaded } from '../svg/colors';
import { swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import {
  along,
  angleBetween,
  box,
  line,
  type Point,
  place,
  type Stroke,
  shape,
  step,
  strokes,
} from '../svg/shapes';
import { skinShade } from './face';
import { drawHand, GRIP } from './hands';
import type { Look } from './Look';
import { drawLimb } from './limbs';
import type { Arm } from './Pose';
import type { Top } from './tops';

/** Two layers, since an arm that reaches behind an instrument still shows its fingers in front. */
interface DrawnArm {
  behind: string;
  front: string;
}

/** One half of an arm or sleeve, which gets narrower towards its end. */
function drawTube(
  from: Point,
  to: Point,
  [wide, narrow]: readonly [number, number],
  color: string,
  options?: { shadow?: string; isOpen?: boolean },
) {
  return drawLimb(
    [
      { point: from, radius: wide },
      { point: to, radius: narrow },
    ],
    color,
    options,
  );
}

/**
 * Runs one line down the middle of the tube and crosses it with three short ones at 10%, 42% and
 * 74% of its length. Each cross line goes `radius` to either side of the axis, so callers pass
 * less than the sleeve's own radius to keep the pattern inside the cloth.
 */
function drawCheck(from: Point, to: Point, radius: number, color: string): string {
  const across = angleBetween(from, to) + 90;
  const rings = [0.1, 0.42, 0.74].map((share) => {
    const middle = along(from, to, share);
    return `M${step(middle, across, radius).join(' ')}L${step(middle, across, -radius).join(' ')}`;
  });
  return line(`M${from.join(' ')}L${to.join(' ')}${rings.join('')}`, color, 7, 'opacity=".34"');
}

/**
 * Each crease starts 13 out from the axis on one side and, because of the negative distance, ends
 * 3 past the axis on the other. The second starts on the opposite side further down, so the folds
 * alternate.
 */
function drawCreases(elbow: Point, end: Point): string {
  const heading = angleBetween(elbow, end);
  const crease = (share: number, side: 1 | -1): Stroke => {
    const from = step(along(elbow, end, share), heading + side * 90, 13);
    const to = step(along(elbow, end, share + 0.16), heading + side * 90, -3);
    return [...from, ...along(elbow, end, share + 0.02), ...to];
  };
  return strokes(1.8, crease(0.02, 1), crease(0.2, -1));
}

/**
 * Drawn as if the arm pointed right from 0 0, then moved and turned by `place`. The box runs from
 * -11 to 3 along the arm, so it covers the open end of the sleeve and juts out a little beyond it.
 */
function drawCuff(end: Point, degrees: number, radius: number, color: string): string {
  return place(
    end,
    box([-11, -radius], 14, 2 * radius, gradient(lit(color, 0.16), shaded(color, 0.2)), 5) +
      line(
        `M-6 ${2 - radius}V${radius - 2}M-2 ${2 - radius}V${radius - 2}`,
        shaded(color, 0.24),
        1,
        'opacity=".6"',
      ),
    degrees,
  );
}

/**
 * The sleeve comes back in two halves because the lower one has to swing with the forearm while
 * the upper one stays with the shoulder.
 */
function drawSleeves(
  top: Top,
  topColor: string,
  skin: string,
  shoulder: Point,
  { elbow, wrist }: Arm,
): [upper: string, lower: string] {
  const color = top.sleeveColor ?? topColor;
  if (top.sleeve === 'none') {
    return ['', ''];
  }
  // The dark tube is painted first and reaches 64% of the upper arm, the cloth over it just 56%.
  // The strip left between them reads as the shadow that the sleeve casts on the skin.
  if (top.sleeve === 'short') {
    const inShadow = skinShade(skin, 0.5);
    return [
      drawTube(along(shoulder, elbow, 0.3), along(shoulder, elbow, 0.64), [12, 12.5], inShadow, {
        shadow: inShadow,
        isOpen: true,
      }) + drawTube(shoulder, along(shoulder, elbow, 0.56), [18, 18.5], color, { isOpen: true }),
      '',
    ];
  }
  // A long sleeve stops at 86% of the forearm, so some of the wrist shows between cloth and hand.
  const end = along(elbow, wrist, 0.86);
  const check = (from: Point, to: Point, radius: number) =>
    top.checkColor ? drawCheck(from, to, radius, top.checkColor) : '';
  return [
    drawTube(shoulder, elbow, [18, 15.5], color) + check(shoulder, elbow, 11),
    drawTube(elbow, end, [15.5, 13], color, { isOpen: true }) +
      check(elbow, end, 9) +
      shape(drawCreases(elbow, end), shaded(color, 0.3), 'opacity=".7"') +
      (top.cuffColor ? drawCuff(end, angleBetween(elbow, wrist), 13.5, top.cuffColor) : ''),
  ];
}

export function drawArm({ skin }: Look, top: Top, topColor: string, shoulder: Point, arm: Arm): DrawnArm {
  const { elbow, wrist } = arm;
  // An explicit hand angle wins, even 0; otherwise the hand continues the line of the forearm.
  const degrees = arm.hand ?? angleBetween(elbow, wrist);
  const shadow = skinShade(skin, 0.3);
  const [upperSleeve, lowerSleeve] = drawSleeves(top, topColor, skin, shoulder, arm);

  const { by, seconds, delay } = arm.swing ?? { by: 0, seconds: 0 };
  // Without a swing, `by` is 0 and the content is returned as it is. Empty content is not wrapped
  // either, so a hand without separate fingers leaves `front` empty.
  const move = (content: string, pivot: Point, degreesBy: number) =>
    by && content ? swing(pivot, degreesBy, seconds, content, delay) : content;
  const hand = drawHand(arm.hold, skin);
  // The scale is applied before the turn, so a `thumb` of -1 mirrors the hand across its own
  // length and puts the thumb on the other side, whatever the angle.
  const placeHand = (part: string) =>
    part ? place(wrist, `<g transform="scale(1 ${arm.thumb ?? 1})">${part}</g>`, degrees) : '';
  // Stepping along the hand by the x of `GRIP` is enough because its y is 0. For the same reason,
  // mirroring the thumb doesn't move this point.
  const grip = step(wrist, degrees, GRIP[0]);

  const upper = drawTube(shoulder, elbow, [14, 12], skin, { shadow }) + upperSleeve;
  // The item follows the palm and precedes the fingers, which is what makes it look held. It
  // swings by `-by` around the grip, inside the forearm's swing by `by`, so the two turns offset
  // each other and the item keeps its angle while it travels with the hand.
  const lower = [
    drawTube(elbow, wrist, [12, 9.5], skin, { shadow }),
    lowerSleeve,
    placeHand(hand.palm),
    arm.item ? move(place(grip, arm.item), grip, -by) : '',
  ].join('');
  const fingers = placeHand(hand.fingers);
  return arm.isOver
    ? { behind: '', front: upper + move(lower + fingers, elbow, by) }
    : { behind: upper + move(lower, elbow, by), front: move(fingers, elbow, by) };
}
