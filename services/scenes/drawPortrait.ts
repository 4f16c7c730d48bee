import { AVATAR_STYLES } from '@/data/vocabulary/avatarStyles';
import { drawPerson, NECK_HEIGHT } from './figure/drawPerson';
import { type LookNames, readLook } from './figure/readLook';
import { NEUTRAL } from './playing/neutral';
import { drawPicture } from './svg/drawPicture';
import { gradient } from './svg/paints';
import { box, place } from './svg/shapes';

const BACKDROPS = [
  ['#ffd9a0', '#f08f7a'],
  ['#c9b3ff', '#7b68c4'],
  ['#a8ecdf', '#3fa3a8'],
  ['#ffc2dd', '#d9629a'],
  ['#b5dcff', '#4f7fd0'],
  ['#dcefa8', '#6fa86a'],
] as const;

const HAIR_COLORS = 6;

/** The same text always gives the same number. */
function hash(text: string): number {
  return Array.from(text).reduce(
    (sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16_777_619) >>> 0,
    2_166_136_261,
  );
}

function inventLook(seed: string): LookNames {
  const pick = <Item>(list: readonly Item[], purpose: string): Item =>
    list[hash(seed + purpose) % list.length] as Item;
  const outfitTop = pick(
    ['outfit_urbanite', 'outfit_portland', 'top_01', 'top_03', 'top_04', 'top_06', 'top_07'],
    'top',
  );
  return {
    body: pick(AVATAR_STYLES.body, 'body'),
    skinTone: pick(AVATAR_STYLES.skinTone, 'skin'),
    hairStyle: pick(AVATAR_STYLES.hair, 'hair'),
    hairColor: `haircolor_0${1 + (hash(`${seed}colour`) % HAIR_COLORS)}`,
    outfitTop,
    accessory: pick(['', '', '', 'glasses', 'earrings_hoop', 'headphones'], 'accessory'),
  };
}

/** Head and shoulders in a square. A text, such as a user's id, invents a look of its own. */
export function drawPortrait(who: string | LookNames): string {
  const names = typeof who === 'string' ? inventLook(who) : who;
  const [from, to] =
    BACKDROPS[hash(typeof who === 'string' ? who : Object.values(who).join()) % BACKDROPS.length] ??
    BACKDROPS[0];
  const bust = place(
    [0, NECK_HEIGHT.standing],
    drawPerson(readLook(names), {
      ...NEUTRAL.pose,
      right: { ...NEUTRAL.pose.left, elbow: [70, 108], wrist: [66, 182], hand: 88 },
    }),
  );
  return drawPicture([-112, -196, 224, 224], box([-112, -196], 224, 224, gradient(from, to)) + bust);
}
