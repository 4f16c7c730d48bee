/** A document in the Lottie format: stars and dots that blink over a soft gradient while somebody is jamming. */

const FRAMES = 103.3;

const still = (value: number | number[]) => ({ a: 0, k: value });

const easing = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } };

/** Four points for a star, a circle without. */
type Light = readonly [x: number, y: number, size: number, start: number, isStar: boolean];

const LIGHTS: readonly Light[] = [
  [15, 17, 6, 0, true],
  [33, 14, 4, 22, true],
  [29, 31, 7, 40, true],
  [13, 34, 2, 12, false],
  [37, 25, 2, 54, false],
  [23, 22, 1.5, 34, false],
];

const drawing = (size: number, isStar: boolean) =>
  isStar
    ? {
        ty: 'sr',
        sy: 1,
        d: 1,
        pt: still(4),
        p: still([0, 0]),
        r: still(0),
        or: still(size),
        os: still(0),
        ir: still(size * 0.36),
        is: still(0),
      }
    : { ty: 'el', d: 1, s: still([size * 2, size * 2]), p: still([0, 0]) };

const light = ([x, y, size, start, isStar]: Light, index: number) => ({
  ddd: 0,
  ind: index + 1,
  ty: 4,
  nm: `light ${index + 1}`,
  sr: 1,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ks: {
    o: {
      a: 1,
      k: [
        { t: 0, s: [35], ...easing },
        { t: start + 1, s: [35], ...easing },
        { t: start + 20, s: [100], ...easing },
        { t: start + 40, s: [35] },
      ],
    },
    r: still(0),
    p: still([x, y, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        drawing(size, isStar),
        { ty: 'fl', c: still([1, 1, 1, 1]), o: still(100), r: 1 },
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
});

const GRADIENT_PNG =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAADoAAAA3CAIAAADSR86hAAABe0lEQVR42tXWoVIDMRDG8XshTE0VpgaFQWHOVNVgUJiqmhoUQyiiqgbFI/aYHbaXzfaaSTJzyX4z/wf4iZ3k634/h/9+wk5hR9Eh7CPs3QXt3Vm2c4NsK3pzZ9mrG2QvX1QHZGVuxHqcx7otshIXyKq5xq2bkXuaxxo51gIrc1GsxAWyam6xNf3ByrJuwtaSa9/quRBW5qZbiz+tuDVyrNJKXCCr5hq39pI7x3BR1vQHa9LquRBW5qJYidtwvOZanyXXvtVzIazMbTVeb1n7G1biAlk117j1SXLrj9d1ptVzIazMRbESt+F4zbUGXPvWx8OFC2FlLoqVuK2GdqJ1hE5wjVsfJNe+1XPrD+0+7VillbkoVuICWTW35tAusK4k177VcyGsxG01tAusmmvcei+59q2eW39ox62rKStzUazEBbJqbuXxGj/Wa+tScu1bPRfCytxW4zXXSlwga8C1b12M3CbjNd26uNQBWYkLZNXcyuP12rqMWu++hz+/nBqkkzOh1gAAAABJRU5ErkJggg==';

const background = {
  ddd: 0,
  ind: LIGHTS.length + 1,
  ty: 2,
  nm: 'background',
  refId: 'gradient',
  sr: 1,
  ip: 0,
  op: FRAMES,
  st: 0,
  bm: 0,
  ks: {
    o: still(100),
    r: still(0),
    p: still([24, 24, 0]),
    a: still([29, 27.5, 0]),
    s: still([100, 100, 100]),
  },
};

export const blinkingStars = {
  v: '5.7.4',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: 48,
  h: 48,
  nm: 'Blinking Stars',
  ddd: 0,
  assets: [{ id: 'gradient', w: 58, h: 55, u: '', p: GRADIENT_PNG, e: 1 }],
  layers: [...LIGHTS.map(light), background],
  markers: [],
};
