/*
 * Draws people for the illustrations, either as a bust or as a whole figure. A set of look names
 * is read into a look, combined with a pose and handed to the figure code, and the result is then
 * moved and scaled to the requested point. Both functions differ mainly in the pose and in the
 * point of the body that lands on `at`.
 */
import { drawPerson, NECK_HEIGHT } from '../scenes/figure/drawPerson';
import { type LookNames, readLook } from '../scenes/figure/readLook';
import { NEUTRAL } from '../scenes/playing/neutral';
import { getPerformance } from '../scenes/playing/performances';
import { type Point, place } from '../scenes/svg/shapes';

/** The same few people appear in all illustrations. */
export const CAST = {
  ana: {
    body: 'body_01',
    skinTone: 'skintone_03',
    hairStyle: 'hairstyle_04',
    hairColor: 'haircolor_02',
    outfitTop: 'top_02',
    outfitTopColor: '#E8AC51',
    outfitBottom: 'bottom_01',
    outfitBottomColor: '#2E2E34',
    outfitShoes: 'shoes_03',
  },
  ben: {
    body: 'body_02',
    skinTone: 'skintone_06',
    hairStyle: 'hairstyle_01',
    hairColor: 'haircolor_05',
    outfitTop: 'top_02',
    outfitTopColor: '#3B9DF8',
    outfitBottom: 'bottom_03',
    outfitBottomColor: '#956F4D',
    outfitShoes: 'shoes_04',
    accessory: 'glasses',
  },
  cleo: {
    body: 'body_01',
    skinTone: 'skintone_01',
    hairStyle: 'hairstyle_09',
    hairColor: 'haircolor_02',
    outfitTop: 'top_02',
    outfitTopColor: '#C25A95',
    outfitBottom: 'bottom_01',
    outfitBottomColor: '#095FAD',
    outfitShoes: 'shoes_03',
  },
} satisfies Record<string, LookNames>;

/** Head and shoulders, about 220 high at size 1. The base of the neck is at `at`. */
export function drawBust(names: LookNames, at: Point, size: number): string {
  // Starts from the left arm's values and replaces elbow, wrist and hand. `as const` keeps the
  // coordinates as pairs.
  const right = { ...NEUTRAL.pose.left, elbow: [70, 108], wrist: [66, 182], hand: 88 } as const;
  const person = drawPerson(readLook(names), { ...NEUTRAL.pose, right });
  // The inner shift brings the neck to 0 0 before scaling, so it lands on `at` at any size.
  return place(at, place([0, NECK_HEIGHT.standing], person), 0, size);
}

/** The whole figure, about 560 high at size 1. The feet are at `at`. */
export function drawFigure(names: LookNames, at: Point, size: number, instrument = ''): string {
  // An empty instrument name means the neutral pose.
  const { pose } = instrument ? getPerformance(instrument) : NEUTRAL;
  return place(at, drawPerson(readLook(names), pose), 0, size);
}
