import { AVATAR_COLORS, AVATAR_STYLES } from '@/data/scenes/contract/avatarStyles';
import { hashText } from '../random';
import type { LookNames } from './figure/readLook';
import { drawModel } from './playing/drawModel';
import { drawSvg } from './svg/drawSvg';
import { gradient } from './svg/paints';
import { box } from './svg/shapes';

const BACKDROPS = [
  ['#ffd9a0', '#f08f7a'],
  ['#c9b3ff', '#7b68c4'],
  ['#a8ecdf', '#3fa3a8'],
  ['#ffc2dd', '#d9629a'],
  ['#b5dcff', '#4f7fd0'],
  ['#dcefa8', '#6fa86a'],
] as const;

const TOPS = ['outfit_urbanite', 'outfit_portland', 'top_01', 'top_03', 'top_04', 'top_06', 'top_07'];
const ACCESSORIES = ['', '', '', 'glasses', 'earrings_hoop', 'headphones'];

const FRAME = [-119, -210, 238, 238] as const;
const [x, y, side] = FRAME;

/** Portraits vary in these, so that people don't all look into the camera in the same way. */
const MOODS = [
  { turn: 0, eyes: 'open', mouth: 'smile', tilt: 0 },
  { turn: 0.25, eyes: 'open', mouth: 'calm', tilt: 4 },
  { turn: -0.25, eyes: 'open', mouth: 'smile', tilt: -5 },
  { turn: -0.2, eyes: 'open', mouth: 'calm', tilt: -3 },
  { turn: 0.15, eyes: 'closed', mouth: 'smile', tilt: 5 },
] as const;

const pick = <Item>(list: readonly Item[], seed: string): Item => list[hashText(seed) % list.length] as Item;

function inventLook(seed: string): LookNames {
  return {
    body: pick(AVATAR_STYLES.body, `${seed}body`),
    skinTone: pick(AVATAR_STYLES.skinTone, `${seed}skin`),
    hairStyle: pick(AVATAR_STYLES.hair, `${seed}hair`),
    hairColor: pick(AVATAR_COLORS.hair, `${seed}colour`).id,
    outfitTop: pick(TOPS, `${seed}top`),
    accessory: pick(ACCESSORIES, `${seed}accessory`),
  };
}

/** Head and shoulders in a square. A string, such as a user's id, gets a made-up look of its own. */
export function drawPortrait(who: string | LookNames): string {
  const [names, seed] = typeof who === 'string' ? [inventLook(who), who] : [who, Object.values(who).join()];
  const [from, to] = pick(BACKDROPS, `${seed}backdrop`);
  return drawSvg(
    FRAME,
    box([x, y], side, side, gradient(from, to)) + drawModel(names, pick(MOODS, `${seed}mood`)),
  );
}
