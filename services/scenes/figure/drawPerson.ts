/*
 * Assembles a whole figure as one SVG string by painting its parts from back to front. Look
 * decides the shapes and colours, and the pose supplies the stance, arm positions, expression and
 * ready-made markup for things such as the seat or what is held. Everything above the hips is
 * drawn relative to the base of the neck and lifted to its height by `upper`, while legs, seat and
 * ground use floor coordinates. Since `upper` is applied to three separate layers, its drift has
 * to be identical in each, or head, torso and hands would move apart.
 */
import { lit, shaded } from '../svg/colors';
import { drift, swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import { capsule, ellipse, group, type Point, place, type Stroke, shape, strokes } from '../svg/shapes';
import { ACCESSORIES } from './accessories';
import { drawArm } from './drawArm';
import { drawFace, skinShade } from './face';
import { drawHair } from './hair';
import type { Look } from './Look';
import { drawLegs, type Stance } from './legs';
import type { Pose } from './Pose';
import { TOPS, type Top } from './tops';

/** The height of the base of the neck above the floor. */
export const NECK_HEIGHT: Readonly<Record<Stance, number>> = { standing: 440, seated: 372, sideways: 372 };

/** The middle of the head, relative to the base of the neck. */
const HEAD: Point = [0, -78];
/**
 * Scales the face, hair and accessory together, so their own coordinates can stay in the units of
 * the unscaled head.
 */
const HEAD_SIZE = 1.14;

const TORSO = {
  body_01:
    'M-18-4C-32 4-54 6-63 22-68 40-58 84-54 116-52 140-55 160-56 176Q0 190 56 176C55 160 52 140 54 116 58 84 68 40 63 22 54 6 32 4 18-4Q0 8-18-4Z',
  body_02:
    'M-17-4C-30 4-48 7-56 22-61 40-50 70-46 104-45 132-54 156-57 176Q0 190 57 176C54 156 45 132 46 104 50 70 61 40 56 22 48 7 30 4 17-4Q0 8-17-4Z',
};

/** Cloth hangs from the shoulders and gathers at the waist. */
const FOLDS: readonly Stroke[] = [
  [-54, 66, -38, 84, -20, 88],
  [-52, 92, -40, 104, -26, 106],
  [54, 66, 38, 84, 22, 88],
  [-44, 138, -22, 150, 2, 146],
  [48, 128, 28, 146, 8, 150],
];

/**
 * Holds the right shoulder; the left one is the same point with x negated.
 */
const SHOULDER = { body_01: [50, 29], body_02: [44, 29] } as const;

/**
 * The clip id depends on the body alone, and so does the path it refers to, so figures with the
 * same body on one page define the same shape under the same id. A new body needs its own key.
 */
function drawTorso(look: Look, top: Top, color: string): string {
  const clip = `torso-${look.body}`;
  // Neck and its shadow come first, so that the garment covers their lower edge. Cloth pattern,
  // shading and folds sit inside the clip group because they run past the outline: the side shadow
  // reaches x 90, far outside the body. The skin at the neckline and the collar follow outside the
  // clip.
  return [
    `<clipPath id="${clip}"><path d="${TORSO[look.body]}"/></clipPath>`,
    shape(capsule([0, -34], 15, [0, 2], 17), look.skin),
    // The head's shadow on the neck.
    shape('M-16-40H16V-14Q2-4-16-17Z', skinShade(look.skin, 0.42)),
    shape(TORSO[look.body], gradient(lit(color, 0.12), shaded(color, 0.12), 'slant')),
    `<g clip-path="url(#${clip})">`,
    top.cloth?.(color) ?? '',
    ellipse([5, -4], 33, 22, '#2b1650', 'opacity=".14"'),
    shape('M66-10H90V200H22Q50 150 44 110 42 60 66-10Z', '#2b1650', 'opacity=".15"'),
    shape(strokes(2.6, ...FOLDS), '#2b1650', 'opacity=".14"'),
    '</g>',
    shape('M-17-6Q0 8 17-6 15 1 0 7-15 1-17-6Z', skinShade(look.skin, 0.14)),
    top.collar?.(color) ?? '',
  ].join('');
}

/** Draws a person with their instrument. The point 0 0 is on the floor below them. */
export function drawPerson(look: Look, pose: Pose): string {
  // An unknown top falls back to `top_02`, which therefore has to exist in `TOPS`.
  const top = TOPS[look.top] ?? (TOPS.top_02 as Top);
  const color = look.topColor ?? top.color;
  const hair = drawHair(look.hairStyle, look.hairColor);
  const isStanding = pose.stance === 'standing';
  const isSideways = pose.stance === 'sideways';
  // The head holds still when the mouth is blowing or something is leaning, since a swaying head
  // would slide against what is drawn in place beside it.
  const isHeadFree = pose.expression.mouth !== 'blow' && !pose.leaning;

  const upper = (...content: string[]) =>
    group(`translate(0 ${-NECK_HEIGHT[pose.stance]})`, drift([0, -2.4], 2.4, content.join('')));
  // Used once for the back hair and once for the face. Both calls get the same tilt, size and
  // sway, which keeps the two layers of the head aligned although the torso is painted between
  // them.
  const onHead = (content: string) => {
    const placed = place(HEAD, content, pose.tilt, HEAD_SIZE);
    return isHeadFree ? swing([0, -10], 1.6, 2.9, placed) : placed;
  };
  // Sideways, the shoulders move in to 80%, so `body_01` has them at 40 instead of 50 from the
  // middle, in step with the narrowed torso.
  const arm = (side: -1 | 1) => {
    const [x, y] = SHOULDER[look.body];
    return drawArm(
      look,
      top,
      color,
      [side * x * (isSideways ? 0.8 : 1), y],
      side < 0 ? pose.left : pose.right,
    );
  };

  const torso = drawTorso(look, top, color);
  const left = arm(-1);
  const right = arm(1);
  const legs = drawLegs(look, pose.stance);
  // The order of these entries is the depth of the picture. Standing legs go under the torso, but
  // seated ones go over it, as the thighs come towards the viewer. The front parts of the arms are
  // last, so fingers close over `held` and `ground`. The accessory gets `turn * 11`, the same
  // shift that `drawFace` gives the features.
  return [
    pose.seat ?? '',
    isStanding ? legs : '',
    upper(onHead(hair.back), isSideways ? group('scale(.88 1)', torso) : torso),
    isStanding ? '' : legs,
    upper(
      left.behind,
      right.behind,
      pose.leaning ?? '',
      onHead(
        drawFace(look, pose.expression, hair.fringe) +
          hair.front +
          (ACCESSORIES[look.accessory]?.(pose.expression.turn * 11) ?? ''),
      ),
      pose.held ?? '',
    ),
    pose.ground ?? '',
    upper(left.front, right.front),
  ].join('');
}
