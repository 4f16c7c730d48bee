/** A document in the Lottie format: the bars of a level meter, moving with the music. */

const FRAMES = 38;
const CARBON = [0.231, 0.235, 0.263, 1];
const WIDTH = 2.5;

const still = (value: number | number[]) => ({ a: 0, k: value });

const easing = { i: { x: [0.5, 0.5], y: [1, 1] }, o: { x: [0.5, 0.5], y: [0, 0] } };

/** Heights at the beginning, after each third, and at the end again. */
const BARS = [
  [7, 13, 9],
  [16, 8, 14],
  [10, 18, 12],
  [13, 7, 16],
] as const;

const bar = (heights: (typeof BARS)[number], index: number) => ({
  ty: 'gr',
  it: [
    {
      ty: 'rc',
      d: 1,
      p: still([0, 0]),
      r: still(WIDTH / 2),
      s: {
        a: 1,
        k: [...heights, heights[0]].map((height, third) => ({
          t: Math.round((third * FRAMES) / 3),
          s: [WIDTH, height],
          ...(third < 3 && easing),
        })),
      },
    },
    { ty: 'fl', c: still(CARBON), o: still(100), r: 1 },
    {
      ty: 'tr',
      p: still([4.5 + index * 5, 12]),
      a: still([0, 0]),
      s: still([100, 100]),
      r: still(0),
      o: still(100),
    },
  ],
});

export const LIVE_NOW_ANIMATION = {
  v: '5.7.4',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: 24,
  h: 24,
  nm: 'Live now',
  ddd: 0,
  assets: [],
  layers: [
    {
      ddd: 0,
      ind: 1,
      ty: 4,
      nm: 'meter',
      sr: 1,
      ip: 0,
      op: FRAMES,
      st: 0,
      bm: 0,
      ks: {
        o: still(100),
        r: still(0),
        p: still([0, 0, 0]),
        a: still([0, 0, 0]),
        s: still([100, 100, 100]),
      },
      shapes: BARS.map(bar),
    },
  ],
};
