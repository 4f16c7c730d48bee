/** Building blocks for small Lottie animations. */

const EASING = { i: { x: [0.4], y: [1] }, o: { x: [0.4], y: [0] } };

export const still = (value: unknown) => ({ a: 0, k: value });

/** An animated value, eased between its keyframes. */
export const change = (...frames: [frame: number, value: number | number[]][]) => ({
  a: 1,
  k: frames.map(([t, value], index) => ({
    t,
    s: Array.isArray(value) ? value : [value],
    ...(index < frames.length - 1 && EASING),
  })),
});

const UNMOVED = {
  ty: 'tr',
  p: still([0, 0]),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
};

interface Layer {
  shapes: object[];
  end: number;
  position: object;
  scale?: object;
  /** The point of the shapes that is placed at `position`. */
  anchor?: number[];
  turn?: object;
  opacity?: object;
}

const toLayer = (
  { shapes, end, position, scale, anchor = [0, 0, 0], turn, opacity }: Layer,
  index: number,
) => ({
  ddd: 0,
  ind: index + 1,
  ty: 4,
  sr: 1,
  ip: 0,
  op: end,
  st: 0,
  bm: 0,
  ks: {
    o: opacity ?? still(100),
    r: turn ?? still(0),
    p: position,
    a: still(anchor),
    s: scale ?? still([100, 100, 100]),
  },
  shapes: [{ ty: 'gr', it: [...shapes, UNMOVED] }],
});

export const toLottie = (size: number, frames: number, layers: Omit<Layer, 'end'>[]) => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: size,
  h: size,
  nm: 'virel',
  ddd: 0,
  assets: [],
  layers: layers.map((layer, index) => toLayer({ ...layer, end: frames }, index)),
});

/** `waist` is the radius of the inner corners as a share of `radius`. */
export const star = (radius: number, points = 5, waist = 0.5) => ({
  ty: 'sr',
  sy: 1,
  pt: still(points),
  p: still([0, 0]),
  r: still(0),
  ir: still(radius * waist),
  or: still(radius),
  is: still(0),
  os: still(0),
});

export const fill = (red: number, green: number, blue: number) => ({
  ty: 'fl',
  c: still([red, green, blue, 1]),
  o: still(100),
});

export const box = (width: number, height: number, radius: number) => ({
  ty: 'rc',
  p: still([0, 0]),
  s: still([width, height]),
  r: still(radius),
});

export const circle = (size: number) => ({ ty: 'el', p: still([0, 0]), s: still([size, size]) });

/** An upright bar that moves through the heights in even steps. */
export const levelBar = (width: number, frames: number, heights: readonly number[]) => ({
  ...box(0, 0, width / 2),
  s: change(
    ...heights.map((height, step): [number, number[]] => [
      Math.round((step * frames) / (heights.length - 1)),
      [width, height],
    ]),
  ),
});
