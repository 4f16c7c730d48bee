/*
 * Draws both legs with shoes, plus trousers or a skirt, for one of three stances, in floor
 * coordinates. Each stance has fixed joints, and bare leg and trousers are both tubes along them,
 * the cloth with larger radii and cut off where the garment ends. What changes between stances and
 * garments is mainly the painting order: the hip piece goes under the legs of someone facing the
 * viewer in trousers, but over them for a skirt or a sideways pose.
 */
import { lit, mix, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { along, box, ellipse, line, type Point, place, type Stroke, shape, strokes } from '../svg/shapes';
import { BOTTOMS, type Bottom } from './bottoms';
import { skinShade } from './face';
import type { Look } from './Look';
import { drawLimb, type Joint } from './limbs';
import { drawShoe } from './shoes';

/** `seated` faces the viewer, `sideways` sits with the knees to the right. */
export type Stance = 'standing' | 'seated' | 'sideways';

interface Leg {
  hip: Point;
  knee: Point;
  ankle: Point;
  /**
   * Which way the shoe points; `drawLeg` uses it as a horizontal scale, so -1 mirrors the shoe.
   */
  toe: -1 | 1;
}

/** The far leg comes first. The floor is at y 0. */
const LEGS: Readonly<Record<Stance, readonly [Leg, Leg]>> = {
  standing: [
    { hip: [-23, -264], knee: [-25, -148], ankle: [-29, -26], toe: -1 },
    { hip: [23, -264], knee: [32, -146], ankle: [41, -26], toe: 1 },
  ],
  seated: [
    { hip: [-26, -194], knee: [-66, -172], ankle: [-60, -26], toe: -1 },
    { hip: [26, -194], knee: [66, -172], ankle: [60, -26], toe: 1 },
  ],
  sideways: [
    { hip: [8, -196], knee: [98, -194], ankle: [116, -28], toe: 1 },
    { hip: [-6, -190], knee: [84, -184], ankle: [84, -26], toe: 1 },
  ],
};

/**
 * Radii at hip, knee and ankle. They have to stay above those of the bare leg, 24, 17 and 11, or
 * skin would show past the cloth.
 */
const WIDTHS: Readonly<Record<Bottom['width'], readonly [number, number, number]>> = {
  slim: [28, 19, 13],
  straight: [29, 21.5, 17],
  wide: [30, 26, 24],
};

/**
 * Returns the joints that the cloth covers, two when it ends on the thigh and three when it goes
 * past the knee. The radius at the cut is interpolated too: wide shorts with a reach of 0.42 end
 * 84% down the thigh with a radius of 30 - 4 * 0.84, or 26.64.
 */
function cut(joints: readonly [Joint, Joint, Joint], reach: number): Joint[] {
  const [hip, knee, ankle] = joints;
  const end = (from: Joint, to: Joint, share: number): Joint => ({
    point: along(from.point, to.point, share),
    radius: from.radius + (to.radius - from.radius) * share,
  });
  return reach <= 0.5 ? [hip, end(hip, knee, reach * 2)] : [hip, knee, end(knee, ankle, reach * 2 - 1)];
}

/**
 * The hem lies 12% of the shin further down than `cut` would put it, and starts from the knee at
 * the least: a reach of 0.45 gives 0.12 of the shin, and 0.8 gives 0.72.
 */
function drawSkirt([far, near]: readonly [Leg, Leg], stance: Stance, reach: number, color: string): string {
  const [left, right] = [far, near].map((leg) =>
    along(leg.knee, leg.ankle, Math.max(0, reach * 2 - 1) + 0.12),
  ) as [Point, Point];
  // Sideways, the outline follows the lap and uses just the near leg's hem. Facing the viewer, a
  // far knee left of -50 means the legs are spread on a seat, so the sides bulge out to 104
  // instead of 60.
  const path =
    stance === 'sideways'
      ? `M-34-214H40L${right[0] + 48} -220Q${right[0] + 62} ${right[1] - 30} ${right[0] + 44} ${right[1] + 8}H${right[0] - 28}L${right[0] - 36} -164H-34Z`
      : `M-54 ${far.hip[1] - 22}H54Q${far.knee[0] < -50 ? 104 : 60} ${far.hip[1]} ${right[0] + 42} ${right[1]}Q0 ${right[1] + 18} ${left[0] - 42} ${left[1]}Q${far.knee[0] < -50 ? -104 : -60} ${far.hip[1]}-54 ${far.hip[1] - 22}Z`;
  const folds =
    stance === 'sideways'
      ? ''
      : line(
          `M-18 ${far.hip[1] + 24}L${left[0]} ${left[1]}M20 ${far.hip[1] + 24}L${right[0] + 4} ${right[1]}`,
          shaded(color, 0.22),
          3.4,
        );
  return shape(path, color) + folds;
}

function drawPattern(joints: readonly Joint[], color: string): string {
  return joints
    .slice(1)
    .flatMap((to, index) => {
      // `slice(1)` shifts the index by one, so `joints[index]` is the joint before `to`. Each
      // stretch gets three dots, set left, right and left of its middle.
      const from = joints[index] ?? to;
      return [0.15, 0.45, 0.75].map((share, spot) => {
        const [x, y] = along(from.point, to.point, share);
        return (
          ellipse([x + (spot % 2 ? 8 : -8), y], 4.6, 4.6, color) +
          ellipse([x + (spot % 2 ? 8 : -8), y], 1.8, 1.8, '#8a5a2a')
        );
      });
    })
    .join('');
}

/**
 * The two creases at the knee are mirrored by `toe`, so they start on the side the foot points to.
 * The two at the hem are the same on both legs.
 */
const drawCreases = ({ knee: [x, y], toe }: Leg, [endX, endY]: Point): string =>
  strokes(
    2,
    ...(
      [
        [-15, -8, -2, 2, 6, -4],
        [-14, 6, 0, 10, 8, 3],
      ] as const
    ).map(
      ([fromX, fromY, bendX, bendY, toX, toY]): Stroke => [
        x - toe * fromX,
        y + fromY,
        x - toe * bendX,
        y + bendY,
        x - toe * toX,
        y + toY,
      ],
    ),
    [endX - 15, endY - 18, endX, endY - 10, endX + 10, endY - 16],
    [endX + 15, endY - 30, endX + 2, endY - 22, endX - 6, endY - 28],
  );

/**
 * Stays level whatever the slope of the shin, and is 1.5 wider than the cloth on each side to
 * cover its edge.
 */
const drawCuff = ({ point: [x, y], radius }: Joint, color: string): string =>
  box([x - radius - 1.5, y - 6], 2 * radius + 3, 14, gradient(lit(color, 0.2), shaded(color, 0.16)), 4);

/**
 * The coordinates are fixed to the standing hips, so this fits no other stance.
 */
const drawPockets = (color: string): string =>
  line('M-47-250Q-33-248-33-222M47-250Q33-248 33-222', shaded(color, 0.3), 2.6, 'opacity=".8"');

export function drawLegs(look: Look, stance: Stance): string {
  const legs = LEGS[stance];
  const bottom = BOTTOMS[look.bottom] ?? (BOTTOMS.bottom_01 as Bottom);
  const ownColor = look.bottomColor ?? bottom.color;
  const drawLeg = (leg: Leg, isFar: boolean) => {
    // The far leg of a sideways pose is darker in both cloth and skin, to set it apart from the
    // near one.
    const color = isFar ? mix(ownColor, shaded(ownColor, 0.5), 0.35) : ownColor;
    const skin = isFar ? skinShade(look.skin, 0.14) : look.skin;
    const points = [leg.hip, leg.knee, leg.ankle] as const;
    const jointsOf = ([hip, knee, ankle]: readonly [number, number, number]): [Joint, Joint, Joint] => [
      { point: points[0], radius: hip },
      { point: points[1], radius: knee },
      { point: points[2], radius: ankle },
    ];
    const cloth = cut(jointsOf(WIDTHS[bottom.width]), bottom.reach);
    // The shoe goes on before the cloth, so long trousers fall over it. Creases are limited to
    // standing trousers that reach past the knee. The last joint exists for any reach, since `cut`
    // returns at least two.
    return [
      drawLimb(jointsOf([24, 17, 11]), skin, { shadow: skinShade(skin, 0.3) }),
      place(leg.ankle, `<g transform="scale(${leg.toe} 1)">${drawShoe(look.shoes, look.shoesColor)}</g>`),
      bottom.isSkirt ? '' : drawLimb(cloth, color, { isOpen: true }),
      bottom.patternColor ? drawPattern(cloth, bottom.patternColor) : '',
      !bottom.isSkirt && bottom.reach > 0.6 && stance === 'standing'
        ? shape(drawCreases(leg, cloth.at(-1)?.point ?? leg.ankle), shaded(color, 0.32), 'opacity=".6"')
        : '',
      bottom.cuffColor ? drawCuff(cloth.at(-1) as Joint, bottom.cuffColor) : '',
    ].join('');
  };
  const hipY = legs[0].hip[1];
  // For trousers, a short tube across the hips joins the two legs. Its shadow has the cloth's own
  // colour, so no darker shade appears in the middle.
  const pelvis = bottom.isSkirt
    ? drawSkirt(legs, stance, bottom.reach, ownColor)
    : drawLimb(
        [
          { point: [-20, hipY - 6], radius: 30 },
          { point: [20, hipY - 6], radius: 30 },
        ],
        ownColor,
        { shadow: ownColor },
      );
  const isSideways = stance === 'sideways';
  // A skirt has to hide the thighs, and sideways the hip piece covers where the legs begin.
  // Otherwise the legs go over it, and the pockets come last because they lie on both.
  return isSideways || bottom.isSkirt
    ? drawLeg(legs[0], isSideways) + drawLeg(legs[1], false) + pelvis
    : pelvis +
        drawLeg(legs[0], false) +
        drawLeg(legs[1], false) +
        (stance === 'standing' ? drawPockets(ownColor) : '');
}
