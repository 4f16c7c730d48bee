/** A document in the Lottie format: three bars that rise and fall as sound does. */

const FRAMES = 36;
/**
 * Width and height of the canvas. The bars are 2.5 wide with centres at 2.5, 7 and 11.5, so they
 * reach from 1.25 to 12.75 and leave equal margins.
 */
const SIDE = 14;
/**
 * Red, green, blue and opacity as fractions of 1, the way Lottie writes colours.
 */
const GRAVITY = [0.651, 0.655, 0.678, 1];

/**
 * In Lottie a: 0 marks a property that isn't animated, and k is then its value.
 */
const still = (value: number | number[]) => ({ a: 0, k: value });
/**
 * Each step starts and ends slowly, so a bar doesn't jerk where it turns.
 */
const easing = { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } };

/** Heights in turn, evenly over the loop; the last equals the first. */
const bar = (index: number, heights: readonly number[]) => ({
  ddd: 0,
  ind: index + 1,
  ty: 4,
  nm: `bar ${index + 1}`,
  sr: 1,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ks: {
    o: still(100),
    r: still(0),
    p: still([2.5 + index * 4.5, SIDE / 2, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        {
          ty: 'rc',
          d: 1,
          p: still([0, 0]),
          r: still(1.25),
          s: {
            a: 1,
            k: heights.map((height, step) => ({
              t: (step * FRAMES) / (heights.length - 1),
              s: [2.5, height],
              ...easing,
            })),
          },
        },
        { ty: 'fl', c: still(GRAVITY), o: still(100), r: 1 },
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
});

/**
 * The loop lasts 36 frames at 30 a second, or 1.2 seconds. Four heights put keyframes at 0, 12, 24
 * and 36, and the tallest, 12, fits the canvas of 14.
 */
export const audioLevels = {
  v: '5.7.4',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: SIDE,
  h: SIDE,
  nm: 'Audio levels',
  ddd: 0,
  assets: [],
  layers: [bar(0, [5, 11, 4, 5]), bar(1, [12, 5, 9, 12]), bar(2, [7, 4, 12, 7])],
};
