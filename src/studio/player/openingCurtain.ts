/** Two curtains part and a light comes on, with sparks; a document in the Lottie format. */

const FRAMES = 180;
/**
 * Width and height of the canvas, which puts its centre at 150, 150.
 */
const SIZE = 300;
/**
 * A property that keeps one value: `a` is 0 when nothing is animated.
 */
const still = (value: number | number[]) => ({ a: 0, k: value });
const easing = { i: { x: [0.3], y: [1] }, o: { x: [0.6], y: [0] } };
/**
 * The easing sits on the first keyframe because it shapes the way to the next one.
 */
const move = (from: number[], to: number[], start: number, end: number) => ({
  a: 1,
  k: [
    { t: start, s: from, ...easing },
    { t: end, s: to },
  ],
});

/**
 * Colour channels run from 0 to 1, opacity from 0 to 100.
 */
const fill = (color: number[]) => ({ ty: 'fl', c: still(color), o: still(100) });
/**
 * Leaves the group where it is; movement belongs to the layer around it.
 */
const unmoved = {
  ty: 'tr',
  p: still([0, 0]),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
};

/**
 * `transform` is spread last, so a layer names only the properties that differ from the resting
 * ones.
 */
const layer = (ind: number, shapes: object[], transform: object) => ({
  ddd: 0,
  ind,
  ty: 4,
  sr: 1,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ks: { o: still(100), r: still(0), a: still([0, 0, 0]), s: still([100, 100, 100]), ...transform },
  shapes: [{ ty: 'gr', it: [...shapes, unmoved] }],
});

/**
 * Side -1 is left, 1 is right. The left centre goes from 92 to 32 while the width shrinks from 120
 * to about 26. Closed, the two reach 152 and 148, so they overlap by 4 and show no gap.
 */
const curtain = (ind: number, side: -1 | 1) =>
  layer(
    ind,
    [
      { ty: 'rc', p: still([0, 0]), s: still([120, 190]), r: still(14) },
      fill(side < 0 ? [0.682, 0.584, 1, 1] : [0.149, 0.58, 1, 1]),
    ],
    {
      p: move([150 + side * 58, 150, 0], [150 + side * 118, 150, 0], 30, 95),
      s: move([100, 100, 100], [22, 100, 100], 30, 95),
    },
  );

const light = layer(4, [{ ty: 'el', p: still([0, 0]), s: still([150, 150]) }, fill([1, 0.953, 0.816, 1])], {
  p: still([150, 150, 0]),
  s: move([0, 0, 100], [100, 100, 100], 45, 105),
  o: move([0], [90], 40, 90),
});

/**
 * Flies outwards along one ray: at angle 0.4 from about 196, 169 to 262, 198. It has faded by
 * frame 170, before the end at 180.
 */
const spark = (ind: number, angle: number) => {
  const away = (radius: number) => [150 + radius * Math.cos(angle), 150 + radius * Math.sin(angle), 0];
  return layer(
    ind,
    [
      {
        ty: 'sr',
        sy: 1,
        pt: still(4),
        p: still([0, 0]),
        r: still(0),
        ir: still(3),
        or: still(12),
        is: still(0),
        os: still(0),
      },
      fill([1, 0.874, 0.525, 1]),
    ],
    {
      p: move(away(50), away(122), 70, 150),
      s: move([0, 0, 100], [100, 100, 100], 70, 110),
      o: move([100], [0], 125, 170),
    },
  );
};

/**
 * Earlier layers are drawn on top: sparks, then curtains, then the light behind them. 180 frames
 * at 60 a second last three seconds.
 */
export const openingCurtain = {
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: SIZE,
  h: SIZE,
  nm: 'opening',
  ddd: 0,
  assets: [],
  layers: [
    ...[0, 1, 2, 3, 4, 5].map((index) => spark(10 + index, (Math.PI / 3) * index + 0.4)),
    curtain(2, -1),
    curtain(3, 1),
    light,
  ],
};
