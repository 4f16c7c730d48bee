/*
 * Draws a hand in one of five holds, pointing right from the wrist at 0 0, and leaves turning and
 * mirroring to `drawArm`. Each hold divides the hand into a layer under the held item and a layer
 * over it. Parts that wrap around an item go into `fingers`; a hold that has nothing to wrap
 * leaves that string empty, and `drawArm` then skips the layer.
 */
import { capsule, line, type Point, shape } from '../svg/shapes';
import { skinShade } from './face';

/**
 * `grip` closes around a bar, `pinch` holds a thin stick, and `press` curls its fingers over strings, keys or
 * holes.
 */
export type Hold = 'relaxed' | 'grip' | 'pinch' | 'press' | 'open';

/**
 * The wrist is at 0 0, and the hand points right with the thumb up. What it holds is drawn between palm and
 * fingers.
 */
interface Hand {
  palm: string;
  fingers: string;
}

/** The point of the hand at which it holds things. */
export const GRIP: Point = [16, 0];

/**
 * Two capsules give an outline without a stroke: a larger one in the edge colour, then one in skin
 * colour that is about 1 narrower and raised by 0.6. The raised inner part leaves a thicker rim
 * underneath, like a shadow.
 */
const finger = (from: Point, to: Point, color: string, edge: string, radius = 4.2) =>
  shape(capsule(from, radius, to, radius - 0.5), edge) +
  shape(capsule([from[0], from[1] - 0.6], radius - 1, [to[0], to[1] - 0.6], radius - 1.4), color);

export function drawHand(hold: Hold, skin: string): Hand {
  const edge = skinShade(skin, 0.32);
  // Works like `finger`, with a fixed radius of 9.5 at the wrist to match the end of the forearm.
  // The inner capsule starts at y -0.8 whatever `from` says, so `from` has to lie on y 0.
  const palmOf = (from: Point, to: Point, radius: number) =>
    shape(capsule(from, 9.5, to, radius), edge) +
    shape(capsule([from[0], -0.8], 8.6, [to[0], to[1] - 0.8], radius - 1.2), skin);
  switch (hold) {
    // The thumb stays with the palm, behind the bar, and the four fingers close over it. The outer
    // ones are shorter: they end at 20.5, the inner ones at 21.5.
    case 'grip':
      return {
        palm: palmOf([0, 0], [12, 0], 11) + finger([8, -8], [20, -13], skin, edge, 4.6),
        fingers: [-7.5, -2.5, 2.5, 7.5]
          .map((y) => finger([11, y], [22 - Math.abs(y) * 0.2, y], skin, edge, 3.9))
          .join(''),
      };
    // Here the thumb, the last entry, is in the front layer with the fingers, so the stick
    // disappears under all of them.
    case 'pinch':
      return {
        palm: palmOf([0, 0], [11, 1], 9.5),
        fingers: [
          finger([12, 6], [20, 8], skin, edge, 3.8),
          finger([12, 2.5], [22, 4], skin, edge, 3.8),
          finger([12, -2], [23, -1], skin, edge, 3.8),
          finger([9, -6], [20, -5], skin, edge, 4),
        ].join(''),
      };
    // The fingers spread from base to tip, as y is multiplied by 0.8 and then 1.15: the first runs
    // from -6.4 to -9.2. The last one is 3 shorter, like a little finger.
    case 'press':
      return {
        palm: palmOf([0, 0], [12, 0], 10),
        fingers: [-8, -3, 2.4, 7.6]
          .map((y, index) => finger([12, y * 0.8], [24 - (index === 3 ? 3 : 0), y * 1.15], skin, edge, 3.7))
          .join(''),
      };
    // The thumb comes before the palm, which hides its base. With no front layer, an item would
    // lie on top of the whole hand.
    case 'open':
      return {
        palm: [
          finger([8, -7], [15, -17], skin, edge, 4.2),
          palmOf([0, 0], [13, 0], 10.5),
          finger([15, -6.5], [30, -11], skin, edge, 4),
          finger([16, -2], [33, -3], skin, edge, 4),
          finger([16, 2.5], [32, 4.5], skin, edge, 4),
          finger([15, 6.5], [28, 11], skin, edge, 3.8),
        ].join(''),
        fingers: '',
      };
    case 'relaxed':
      return {
        palm: [
          shape(
            'M-4-9C4-11.500 13-11 19-8.500 26-6 33-1 33.500 4 33.500 7.500 30 8 27.500 7 29.500 10.500 27 13.500 23.500 12.500 21 14.500 17.500 13.500 15.500 11 9 11.500 2 10.500-4 9Z',
            skin,
          ),
          shape(
            'M-4 9C6 8 12 7 16 4 22 7 26 7 27.500 7 29.500 10.500 27 13.500 23.500 12.500 21 14.500 17.500 13.500 15.500 11 9 11.500 2 10.500-4 9Z',
            edge,
            'opacity=".6"',
          ),
          line('M17-1Q24 1 27.500 7M14 4Q20 6 23.500 12.500', edge, 1.3),
          shape('M3-7C7-14 15-17 21-14.500 24-13 23-9.500 19.500-9.500 15-9 13-4 9-1.500Z', skin),
          line('M21.500-10Q15-9.500 12-4 10.500-2 8.500-1.500', edge, 1.3),
        ].join(''),
        fingers: '',
      };
  }
}
