import { still } from './lottieParts';

/** The loading animation: seven light stars that twinkle and drift. */

const FRAMES = 58;
const CLAY = [0.914, 0.906, 0.906, 1];

/** Centre and size of each star, and the frame at which it is largest. */
const stars = [
  { x: 32, y: 31, size: 17, peak: 20 },
  { x: 13, y: 18, size: 9, peak: 34 },
  { x: 51, y: 14, size: 10, peak: 8 },
  { x: 12, y: 46, size: 8, peak: 12 },
  { x: 54, y: 45, size: 9, peak: 42 },
  { x: 33, y: 58, size: 7, peak: 28 },
  { x: 31, y: 7, size: 5, peak: 48 },
];

const easing = { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } };

/** A four-pointed star whose sides curve inwards. */
function outline(size: number) {
  const bend = size * 0.82;
  return {
    c: true,
    v: [
      [0, -size],
      [size, 0],
      [0, size],
      [-size, 0],
    ],
    i: [
      [0, bend],
      [-bend, 0],
      [0, -bend],
      [bend, 0],
    ],
    o: [
      [0, bend],
      [-bend, 0],
      [0, -bend],
      [bend, 0],
    ],
  };
}

/** Changes from `usual` to `atPeak` and back by the end of the loop. */
const twinkle = (peak: number, usual: unknown, atPeak: unknown) => ({
  a: 1,
  k: [
    { t: 0, s: usual, ...easing },
    { t: peak, s: atPeak, ...easing },
    { t: FRAMES, s: usual },
  ],
});

const placed = (position: number[]) => ({
  o: still(100),
  r: still(0),
  p: still(position),
  a: still([0, 0, 0]),
  s: still([100, 100, 100]),
});

const shown = { ip: 0, op: FRAMES, st: 0, bm: 0, sr: 1 };

export const starCluster = {
  v: '5.7.14',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: 65,
  h: 67,
  nm: 'Timeline',
  ddd: 0,
  assets: stars.map(({ x, y, size, peak }, index) => ({
    id: `star${index}`,
    layers: [
      { ...shown, ddd: 0, ind: 1, ty: 3, nm: 'place', ks: placed([x, y, 0]) },
      {
        ...shown,
        ddd: 0,
        ind: 2,
        ty: 4,
        nm: 'star',
        parent: 1,
        ks: placed([0, 0, 0]),
        shapes: [
          {
            ty: 'gr',
            it: [
              { ty: 'sh', ks: twinkle(peak, [outline(size * 0.35)], [outline(size)]) },
              { ty: 'fl', c: still(CLAY), o: still(100), r: 1 },
              {
                ty: 'tr',
                p: still([0, 0]),
                a: twinkle(peak, [0, 0], [0, size * 0.12]),
                s: still([100, 100]),
                r: still(0),
                o: still(100),
              },
            ],
          },
        ],
      },
    ],
  })),
  layers: stars.map((_, index) => ({
    ...shown,
    ddd: 0,
    ind: index + 1,
    ty: 0,
    nm: `star ${index + 1}`,
    refId: `star${index}`,
    w: 65,
    h: 67,
    ks: placed([0, 0, 0]),
  })),
};
