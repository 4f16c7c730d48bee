import { still } from './lottieParts';

/** A document in the Lottie format: five dark stars in a row that pop up one after another. */

const FRAMES = 60;
const CARBON = [0.231, 0.235, 0.263, 1];
const POP = 40;

const easing = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } };

const star = (index: number) => {
  const start = index * 5;
  return {
    ddd: 0,
    ind: index + 1,
    ty: 4,
    nm: `star ${index + 1}`,
    sr: 1,
    ip: 0,
    op: FRAMES,
    st: 0,
    bm: 0,
    ks: {
      o: still(100),
      r: still(0),
      p: still([63 + index * 30, 55.5, 0]),
      a: still([0, 0, 0]),
      s: {
        a: 1,
        k: [
          { t: start, s: [0, 0, 100], ...easing },
          { t: start + POP / 2, s: [100, 100, 100], ...easing },
          { t: start + POP, s: [0, 0, 100] },
        ],
      },
    },
    shapes: [
      {
        ty: 'gr',
        it: [
          {
            ty: 'sr',
            sy: 1,
            d: 1,
            pt: still(4),
            p: still([0, 0]),
            r: still(0),
            or: still(11),
            os: still(0),
            ir: still(4),
            is: still(0),
          },
          { ty: 'fl', c: still(CARBON), o: still(100), r: 1 },
          { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
        ],
      },
    ],
  };
};

export const starStrip = {
  v: '5.7.4',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: 246,
  h: 111,
  nm: 'Stars',
  ddd: 0,
  assets: [],
  layers: [0, 1, 2, 3, 4].map(star),
};
