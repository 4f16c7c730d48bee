/*
 * Builds a Lottie animation in code: `LIGHTS` becomes a set of white shapes with keyframed
 * opacity, and an embedded picture is added as the layer beneath them. Both parts share `FRAMES`
 * as their length, so they end together.
 */
import { change, circle, fill, star, still, toLottie } from '@/ui/animations/lottieParts';

/**
 * At the 30 frames per second set below, one round takes about 3.4 seconds.
 */
const FRAMES = 103.3;

/**
 * `start` is the frame from which the blink is timed.
 */
type Light = readonly [x: number, y: number, radius: number, start: number, isStar: boolean];

const LIGHTS: readonly Light[] = [
  [15, 17, 6, 0, true],
  [33, 14, 4, 22, true],
  [29, 31, 7, 40, true],
  [13, 34, 2, 12, false],
  [37, 25, 2, 54, false],
  [23, 22, 1.5, 34, false],
];

/**
 * A light with a start of 22 stays at 35% until frame 23, peaks at 100% on frame 42 and is back at
 * 35% on frame 62. The latest start, 54, is done by frame 94, before the round ends, so the loop
 * has no jump. The extra 1 keeps the first two keyframes apart when the start is 0.
 */
const lights = toLottie(
  48,
  FRAMES,
  LIGHTS.map(([x, y, radius, start, isStar]) => ({
    shapes: [isStar ? star(radius, 4, 0.36) : circle(2 * radius), fill(1, 1, 1)],
    position: still([x, y, 0]),
    opacity: change([0, 35], [start + 1, 35], [start + 20, 100], [start + 40, 35]),
  })),
);

const GRADIENT_PNG =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAADoAAAA3CAIAAADSR86hAAABe0lEQVR42tXWoVIDMRDG8XshTE0VpgaFQWHOVNVgUJiqmhoUQyiiqgbFI/aYHbaXzfaaSTJzyX4z/wf4iZ3k634/h/9+wk5hR9Eh7CPs3QXt3Vm2c4NsK3pzZ9mrG2QvX1QHZGVuxHqcx7otshIXyKq5xq2bkXuaxxo51gIrc1GsxAWyam6xNf3ByrJuwtaSa9/quRBW5qZbiz+tuDVyrNJKXCCr5hq39pI7x3BR1vQHa9LquRBW5qJYidtwvOZanyXXvtVzIazMbTVeb1n7G1biAlk117j1SXLrj9d1ptVzIazMRbESt+F4zbUGXPvWx8OFC2FlLoqVuK2GdqJ1hE5wjVsfJNe+1XPrD+0+7VillbkoVuICWTW35tAusK4k177VcyGsxG01tAusmmvcei+59q2eW39ox62rKStzUazEBbJqbuXxGj/Wa+tScu1bPRfCytxW4zXXSlwga8C1b12M3CbjNd26uNQBWYkLZNXcyuP12rqMWu++hz+/nBqkkzOh1gAAAABJRU5ErkJggg==';

/**
 * `refId` has to match the id in `assets`. The anchor is half of the picture's 58 by 55, which
 * puts its middle at 24, 24, the centre of the 48-unit canvas.
 */
const background = {
  ddd: 0,
  ind: LIGHTS.length + 1,
  ty: 2,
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

/** The animation of "just jamming": stars that blink over a soft gradient. */
export const blinkingStars = {
  ...lights,
  fr: 30,
  nm: 'Blinking Stars',
  assets: [{ id: 'gradient', w: 58, h: 55, u: '', p: GRADIENT_PNG, e: 1 }],
  layers: [...lights.layers, background],
};
