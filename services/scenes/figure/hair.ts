/*
 * Turns a hairstyle key and a colour into the layers that `drawPerson` and `drawFace` paint around
 * the head. `drawHair` derives a small set of tones from the colour and hands them to the chosen
 * cut, a function that returns outlines and finished markup. The fringe stays a bare path, because
 * it is needed twice: filled as hair here, and as the shadow on the face. Back hair goes behind
 * the torso and front hair over the face, so each cut has to decide on which side of the body its
 * long strands belong. Coordinates are relative to the middle of the head, with y growing
 * downwards.
 */
import { lit, mix, shaded } from '../svg/colors';
import { swing } from '../svg/motion';
import { gradient } from '../svg/paints';
import { ellipse, type Point, puff, type Stroke, shape, strokes } from '../svg/shapes';

/** The hair behind the shoulders, and the hair around the face. Both are relative to the middle of the head. */
interface Hair {
  /**
   * Finished markup, painted before the torso, so whatever hangs below the shoulders is partly
   * hidden by the body.
   */
  back: string;
  /**
   * Finished markup: the filled fringe with the cut's details on top.
   */
  front: string;
  /** The outline of the hair over the forehead, which casts a shadow. */
  fringe: string;
}

/**
 * All the colours a cut may use, computed once from the chosen colour. Cuts that take their shades
 * from here follow any hair colour without changes.
 */
interface Tones {
  base: string;
  /** A gradient for large strands, light at the top. */
  lock: string;
  dark: string;
  shine: string;
}

interface Cut {
  back?: string;
  /**
   * Path data, not markup. An empty string means no front hair, and `drawHair` then drops the
   * details as well.
   */
  fringe: string;
  /** The colour of the fringe, if it has one of its own. */
  fill?: string;
  /** Drawn over the fringe. */
  details?: string;
}

type HairCut = (tones: Tones) => Cut;

/** Adds strands in shadow and strands in the light. */
const combed = ({ dark, shine }: Tones, deep: readonly Stroke[], light: readonly Stroke[], width = 2.4) =>
  shape(strokes(width, ...deep), dark, 'opacity=".6"') +
  shape(strokes(width * 1.3, ...light), shine, 'opacity=".62"');

/** Adds the mirror image of each stroke. */
const onBothSides = (list: readonly Stroke[]): Stroke[] =>
  list.flatMap((stroke) => [stroke, stroke.map((value, index) => (index % 2 ? value : -value)) as never]);

/**
 * A small hook around a spot: at 0 0 it runs from -8 5 over -6 -9 to 8 -4. Callers wrap it in an
 * arrow function when mapping, because a bare `map(curl)` would pass the index as `size` and
 * shrink the first curl to nothing.
 */
const curl = ([x, y]: Point, size = 1): Stroke => [
  x - 8 * size,
  y + 5 * size,
  x - 6 * size,
  y - 9 * size,
  x + 8 * size,
  y - 4 * size,
];

/**
 * Also stands in for any unknown style. Its strands are listed one by one instead of being
 * mirrored, which keeps the two sides uneven.
 */
const tousled: HairCut = (tones) => ({
  back: shape('M-54-12C-58-52-36-78 0-78S58-52 54-12C56 10 50 26 40 34H-40C-50 26-56 10-54-12Z', tones.dark),
  fringe:
    'M-50 10C-62-10-64-40-50-55-50-76-26-90-8-83 6-95 36-88 44-72 60-62 64-34 57-14 57-2 54 6 50 11 49-4 47-15 42-24 30-19 14-23 3-37-2-27-20-15-38-21-45-13-48-3-50 10Z',
  details: combed(
    tones,
    [
      [14, -82, -14, -66, -30, -24],
      [20, -80, 4, -62, 3, -38],
      [26, -78, 44, -56, 42, -28],
      [-6, -82, -40, -66, -50, -20],
      [36, -74, 54, -50, 52, -8],
    ],
    [
      [-44, -48, -32, -74, -8, -74],
      [14, -74, 36, -74, 44, -54],
    ],
  ),
});

/**
 * The back falls to about y 130, well below the base of the neck, and shows beside the neck and
 * shoulders. Its dark strands go through `onBothSides`, which negates the x values at even
 * positions: 48 30 54 76 48 122 gains a twin at -48 30 -54 76 -48 122. The light strands in the
 * details are not mirrored, so the shine stays uneven.
 */
const longStraight: HairCut = (tones) => ({
  back:
    shape(
      'M-57-10C-62-60-34-80 0-80S62-60 57-10C60 40 68 86 62 120 40 130-40 130-62 120-68 86-60 40-57-10Z',
      gradient(shaded(tones.base, 0.18), shaded(tones.base, 0.5)),
    ) +
    combed(
      tones,
      onBothSides([
        [48, 30, 54, 76, 48, 122],
        [34, 50, 38, 90, 30, 124],
      ]),
      onBothSides([[57, 20, 62, 60, 58, 104]]),
    ),
  fringe:
    'M0-79C-42-84-66-50-59 2-62 36-62 58-52 76-44 46-48 16-43-4-36-29-16-43 0-61 16-43 36-29 43-4 48 16 44 46 52 76 62 58 62 36 59 2 66-50 42-84 0-79Z',
  details: combed(
    tones,
    onBothSides([
      [2, -76, 42, -58, 48, 14],
      [2, -70, 32, -50, 44, -8],
      [54, -20, 58, 20, 53, 68],
    ]),
    [
      [-50, -26, -44, -62, -14, -70],
      [18, -70, 42, -62, 50, -36],
    ],
  ),
});

/**
 * Most of the volume is in the back layer, a bumpy outline much wider than the head, with curls in
 * the shine tone scattered over it. The front is a low cap around the forehead with four slightly
 * smaller, dark curls and no light strands, hence the empty list.
 */
const afro: HairCut = (tones) => ({
  back:
    shape(puff([0, -27], 80, 72, 17, 8), gradient(lit(tones.base, 0.12), tones.dark)) +
    shape(
      strokes(
        2,
        ...(
          [
            [-62, -52],
            [-34, -84],
            [4, -92],
            [42, -82],
            [66, -50],
            [-74, -18],
            [76, -14],
            [-62, 14],
            [64, 16],
            [-18, -70],
            [24, -70],
          ] as Point[]
        ).map((spot) => curl(spot)),
      ),
      tones.shine,
      'opacity=".55"',
    ),
  fringe:
    'M-49 0C-62-52-32-72 0-72S62-52 49 0C47-20 38-32 27-37 20-43 10-39 0-43-10-39-20-43-27-37-38-32-47-20-49 0Z',
  details: combed(
    tones,
    (
      [
        [-34, -42],
        [-12, -50],
        [14, -50],
        [36, -42],
      ] as Point[]
    ).map((spot) => curl(spot, 0.9)),
    [],
    2,
  ),
});

/**
 * The knot and its pink band belong to the back layer, so the front hair, which starts at y -72,
 * covers the knot's lower part and most of the band. Within that layer the band comes last, to lie
 * over the foot of the knot. The mirrored strokes at the end of the details are loose strands
 * beside the ears.
 */
const topKnot: HairCut = (tones) => ({
  back:
    ellipse([0, -85], 28, 23, tones.lock) +
    combed(
      tones,
      [
        [-21, -94, 2, -107, 21, -89],
        [-25, -82, 0, -97, 23, -78],
        [-20, -72, 4, -86, 22, -72],
      ],
      [[-19, -91, -8, -105, 9, -102]],
      2,
    ) +
    ellipse([0, -67], 18, 7, gradient('#ffb0c4', '#d9597f')),
  fringe: 'M-50 6C-60-44-36-72 0-72S60-44 50 6C48-14 44-27 34-35 16-45-16-45-34-35-44-27-48-14-50 6Z',
  details:
    combed(
      tones,
      onBothSides([
        [32, -36, 24, -56, 6, -68],
        [44, -20, 42, -50, 12, -70],
        [14, -43, 10, -56, 2, -66],
      ]),
      [[-42, -32, -36, -54, -14, -64]],
      2,
    ) + shape(strokes(2, ...onBothSides([[47, -8, 55, 8, 49, 24]])), tones.base),
});

/**
 * The back is a plain dark shape, seen below and beside the face, while the long sides belong to
 * the fringe outline and frame the cheeks down to y 66. The first five dark strands fan out over
 * the forehead; the last two follow the sides.
 */
const bob: HairCut = (tones) => ({
  back: shape(
    'M-58-10C-62-58-34-80 0-80S62-58 58-10C64 20 64 46 54 62 34 72-34 72-54 62-64 46-64 20-58-10Z',
    tones.dark,
  ),
  fringe:
    'M0-81C-42-84-66-50-60-4-64 24-66 46-55 66-46 68-40 63-37 56-45 36-45 12-43-10-34-15-24-13-18-16-8-12 8-17 18-13 28-16 36-12 43-10 45 12 45 36 37 56 40 63 46 68 55 66 66 46 64 24 60-4 66-50 42-84 0-81Z',
  details: combed(
    tones,
    [
      [-6, -78, -20, -50, -18, -17],
      [2, -78, 8, -50, 4, -16],
      [8, -78, 30, -50, 28, -16],
      [-14, -76, -40, -50, -42, -12],
      [16, -76, 44, -50, 43, -10],
      [52, 0, 58, 30, 48, 62],
      [-52, 0, -58, 30, -48, 62],
    ],
    [
      [-50, -28, -48, -62, -22, -72],
      [20, -72, 44, -64, 52, -32],
    ],
  ),
});

/**
 * The only cut with a movement of its own. The tail swings around 30 -62, and the blue tie at 34
 * -62 is drawn after it and outside the swing, so it stays still and hides the point where the
 * tail turns. All of this is back hair, so the head covers the root of the tail.
 */
const ponytail: HairCut = (tones) => ({
  back:
    swing(
      [30, -62],
      3,
      2.6,
      shape('M24-70C58-98 96-68 90-18 88 18 78 46 56 66 63 40 60 20 56 2 52-22 46-46 24-54Z', tones.lock) +
        combed(
          tones,
          [
            [44, -66, 84, -40, 66, 44],
            [38, -58, 68, -34, 64, 20],
          ],
          [[56, -76, 86, -58, 84, -6]],
        ),
    ) + ellipse([34, -62], 10, 13, gradient('#8fe0f5', '#3f9ac4')),
  fringe: 'M-50 8C-62-46-36-74 2-74S62-44 50 8C49-12 46-24 38-33 14-29-10-39-18-53-24-35-44-23-50 8Z',
  details: combed(
    tones,
    [
      [-18, -53, 6, -62, 34, -62],
      [2, -42, 22, -46, 38, -56],
      [38, -33, 46, -44, 42, -54],
      [-22, -54, -44, -38, -49, -2],
    ],
    [
      [-46, -30, -40, -56, -22, -64],
      [-4, -66, 20, -72, 38, -58],
    ],
  ),
});

/**
 * Has no back layer, so `drawHair` fills in an empty string. The first shape in the details
 * darkens both temples at less than half opacity, which makes the sides look shorter than the top.
 */
const cropped: HairCut = (tones) => ({
  fringe:
    'M-49 4C-58-44-40-76-6-78 30-84 58-50 49 4L44-4C44-20 42-27 36-34 26-41 12-37 0-42-12-36-26-41-36-34-42-27-44-20-44-4Z',
  details:
    shape(
      'M-49 4C-53-16-52-28-47-40L-38-32C-43-24-44-16-44-4ZM49 4C53-16 52-28 47-40L38-32C43-24 44-16 44-4Z',
      tones.dark,
      'opacity=".45"',
    ) +
    combed(
      tones,
      [
        [-24, -38, -26, -56, -10, -70],
        [-6, -40, -6, -58, 8, -72],
        [14, -40, 18, -56, 22, -70],
        [30, -37, 38, -50, 34, -62],
      ],
      [[-38, -46, -26, -70, 0, -70]],
      2,
    ),
});

/**
 * The left and right edges bulge at different heights, so nothing here is mirrored. Strands on the
 * back use a width of 3 instead of the usual 2.4 to stay visible on the larger area.
 */
const waves: HairCut = (tones) => ({
  back:
    shape(
      'M-54-14C-62-60-34-82 4-82S66-56 58-10C74 10 60 28 72 48 80 68 64 78 68 98 52 118 28 110 12 114-14 118-42 120-66 102-60 84-78 70-68 48-60 28-68 8-54-14Z',
      gradient(shaded(tones.base, 0.12), shaded(tones.base, 0.48)),
    ) +
    combed(
      tones,
      [
        [-54, 24, -70, 60, -54, 100],
        [-40, 50, -52, 84, -34, 110],
        [56, 24, 74, 60, 54, 100],
        [42, 50, 54, 84, 36, 108],
      ],
      [
        [-64, 30, -74, 50, -64, 76],
        [64, 34, 76, 54, 66, 80],
      ],
      3,
    ),
  fringe:
    'M-22-80C-56-76-68-40-58-8-70 16-58 34-66 56-52 58-42 44-44 24-40 4-47-10-40-21-34-38-26-48-16-62-4-42 26-30 40-21 46-8 42 4 45 22 42 44 52 58 68 58 60 34 70 14 59-8 68-64 22-96-22-80Z',
  details: combed(
    tones,
    [
      [-18, -76, -48, -50, -46, -6],
      [-12, -74, 30, -56, 42, -18],
      [-6, -78, 50, -66, 50, -2],
      [-52, -4, -62, 22, -56, 50],
      [52, -2, 64, 22, 56, 52],
    ],
    [
      [4, -74, 38, -70, 50, -38],
      [-52, -28, -50, -58, -30, -70],
    ],
  ),
});

/**
 * The plaits are part of the details and not of the back, which puts them in front of the torso,
 * where they hang over the shoulders. The back layer only fills the space around the neck.
 */
const braids: HairCut = (tones) => {
  // Stacks five links from top to bottom and finishes with a tuft and a golden tie. The tie is
  // drawn last because it has to cover both the end of the fifth link and the top of the tuft,
  // which starts at y 124.
  const plait = (side: number) =>
    [0, 1, 2, 3, 4]
      .map((index) => {
        // Links drift outwards, sit 17 apart and shrink by 7% of the first one's size each time.
        // On the right, index 2 gives x 57.6, y 70 and size 0.86. As a link reaches from 11 above
        // its y to 14 below it, neighbours overlap and leave no gaps.
        const [x, y, size] = [side * (54 + index * 1.8), 36 + index * 17, 1 - index * 0.07];
        // Draws the left half for a `way` of -1 and the right half for 1. Its inner edge crosses
        // the middle by 2 to 6 units, so the two halves overlap there.
        const half = (way: number, color: string) =>
          shape(
            `M${x - way * 2} ${y - 11}C${x + way * 16 * size} ${y - 12} ${x + way * 15 * size} ${y + 5} ${x - way * 3} ${y + 14}C${x - way * 4} ${y + 4} ${x - way * 6} ${y - 4} ${x - way * 2} ${y - 11}Z`,
            color,
          );
        // The right half is painted over the left. Even links pair a slightly dark left with a
        // light right, odd ones the plain colour with a darker right; this alternation is what
        // suggests woven hair.
        return (
          half(-1, index % 2 ? tones.base : shaded(tones.base, 0.16)) +
          half(1, index % 2 ? shaded(tones.base, 0.2) : lit(tones.base, 0.12))
        );
      })
      .join('') +
    shape(`M${side * 62 - 7} 124q-3 14 3 24q4-6 4-8q2 4 5 6q5-12 2-22Z`, tones.base) +
    ellipse([side * 62, 122], 8, 5.4, gradient('#ffe9a0', '#e8a93a'));
  return {
    back: shape('M-52-8C-54-50-32-68 0-68S54-50 52-8C56 14 54 28 48 38H-48C-54 28-56 14-52-8Z', tones.dark),
    fringe:
      'M0-74C-42-78-62-46-55 6-56 20-52 30-46 36-41 20-44 0-40-10-34-29-12-39 0-56 12-39 34-29 40-10 44 0 41 20 46 36 52 30 56 20 55 6 62-46 42-78 0-74Z',
    details:
      combed(
        tones,
        onBothSides([
          [3, -70, 38, -54, 46, 12],
          [2, -62, 28, -46, 42, -10],
          [10, -72, 50, -54, 52, 8],
        ]),
        [
          [-48, -26, -42, -56, -14, -66],
          [16, -66, 40, -58, 48, -32],
        ],
      ) +
      plait(-1) +
      plait(1),
  };
};

/**
 * The fringe joins five puffs into one path. That way a single gradient runs across them all, and
 * the face receives one shadow instead of five overlapping ones.
 */
const curls: HairCut = (tones) => ({
  back: shape(puff([0, -8], 63, 62, 13, 20), tones.dark),
  fringe: [
    puff([-46, -24], 20, 28, 7, 10),
    puff([47, -22], 20, 28, 7, 30),
    puff([-24, -58], 28, 22, 8),
    puff([22, -60], 30, 22, 8, 20),
    puff([-2, -46], 30, 15, 8, 10),
  ].join(''),
  details: combed(
    tones,
    (
      [
        [-34, -44],
        [-8, -40],
        [18, -42],
        [38, -40],
        [-50, -14],
        [52, -12],
        [2, -64],
      ] as Point[]
    ).map((spot) => curl(spot)),
    (
      [
        [-48, -34],
        [-28, -68],
        [14, -72],
        [44, -42],
        [-6, -52],
        [36, -66],
      ] as Point[]
    ).map((spot) => curl(spot)),
    2,
  ),
});

/** This special edition ignores the chosen colour. */
const starBuns: HairCut = () => {
  // The fixed tones have the same fields as `Tones`, so `combed` can use them like any others.
  const tones = { base: '#e08ad8', lock: gradient('#ff9ed2', '#7f8cf5'), dark: '#7d5fc9', shine: '#ffe6f6' };
  // Only the centre depends on `side`; the strokes are moved, not mirrored, so both buns are lit
  // from the same direction.
  const bun = (side: number) =>
    ellipse([side * 43, -72], 26, 25, tones.lock) +
    combed(
      tones,
      [
        [side * 43 - 20, -66, side * 43, -86, side * 43 + 20, -70],
        [side * 43 - 14, -56, side * 43 + 2, -72, side * 43 + 18, -58],
      ],
      [[side * 43 - 16, -80, side * 43 - 4, -96, side * 43 + 12, -88]],
    );
  // A four-pointed star whose tips lie 9 from the centre. From the top, the first two steps add up
  // to 9 right and 9 down, which lands on the right tip.
  const star = (x: number, y: number) =>
    shape(
      `M${x} ${y - 9}l2.700 6.300 6.300 2.700-6.300 2.700-2.700 6.300-2.700-6.300-6.300-2.700 6.300-2.700Z`,
      '#fff0a8',
    );
  // `fill` has to be given here: without it `drawHair` would paint the fringe in a gradient of the
  // chosen colour, and it would clash with the fixed colours of the rest.
  return {
    back:
      shape(
        'M-55-8C-60-56-34-76 0-76S60-56 55-8C62 30 64 64 54 90 36 98-36 98-54 90-64 64-62 30-55-8Z',
        gradient('#c58cf0', '#5fd0e6'),
      ) +
      bun(-1) +
      bun(1),
    fill: tones.lock,
    fringe:
      'M0-76C-43-80-64-46-56 4-58 32-56 50-49 66-42 42-46 14-43-8-27-12-9-24 0-44 9-24 27-12 43-8 46 14 42 42 49 66 56 50 58 32 56 4 64-46 43-80 0-76Z',
    details:
      combed(
        tones,
        onBothSides([
          [2, -70, 34, -46, 43, -10],
          [3, -60, 16, -30, 34, -14],
        ]),
        [[-48, -24, -42, -56, -14, -66]],
      ) +
      star(-28, -44) +
      star(34, -40),
  };
};

const CUTS: Readonly<Record<string, HairCut>> = {
  // No hair at all: with an empty fringe and no back, all three layers come out empty.
  hairstyle_00: () => ({ fringe: '' }),
  hairstyle_01: tousled,
  hairstyle_02: longStraight,
  hairstyle_03: afro,
  hairstyle_04: topKnot,
  hairstyle_05: bob,
  hairstyle_06: ponytail,
  hairstyle_07: cropped,
  hairstyle_08: waves,
  hairstyle_09: braids,
  hairstyle_10: curls,
  hairstyle_15: starBuns,
};

/**
 * Follows the order in which the cuts are written above, and includes the bald `hairstyle_00`.
 */
export const HAIR_STYLES: readonly string[] = Object.keys(CUTS);

/**
 * The one way from a key to finished layers. It passes `fringe` on unfilled, since `drawFace`
 * needs the outline for its shadow.
 */
export function drawHair(style: string, color: string): Hair {
  // The shine is lightened first and then warmed a little, so highlights on dark hair don't turn
  // grey.
  const tones: Tones = {
    base: color,
    lock: gradient(lit(color, 0.16), shaded(color, 0.22)),
    dark: shaded(color, 0.5),
    shine: mix(lit(color, 0.4), '#ffd9c0', 0.16),
  };
  // The defaults let a cut leave out everything but its fringe.
  const { back = '', fringe, fill = tones.lock, details = '' } = (CUTS[style] ?? tousled)(tones);
  // `&&` binds more loosely than `+`, so an empty fringe skips the details too.
  return { back, fringe, front: fringe && shape(fringe, fill) + details };
}
