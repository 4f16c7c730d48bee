import { AVATAR_COLORS, AVATAR_STYLES } from '@/data/scenes/contract/avatarStyles';
import { hashText } from '../seed/random';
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

/** Head and shoulders in a square. A text, such as a user's id, invents a look of its own. */
export function drawPortrait(who: string | LookNames): string {
  const [names, seed] = typeof who === 'string' ? [inventLook(who), who] : [who, Object.values(who).join()];
  const [from, to] = pick(BACKDROPS, `${seed}backdrop`);
  return drawSvg([-116, -202, 232, 232], box([-116, -202], 232, 232, gradient(from, to)) + drawModel(names));
}
