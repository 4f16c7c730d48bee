import { AVATAR_STYLES, type AvatarSection } from '@/data/scenes/contract/avatarStyles';
import { LegacyAccessory } from '@/data/shop/contract/items';
import { onlyUnique } from '@/format/values';

const SPECIAL_HAIR = 'hairstyle_15';

/** Prefixes of owned pieces whose ids don't contain the section's name. */
const BEGINNINGS: Partial<Record<AvatarSection, string>> = {
  outfitTop: 'top_',
  outfitBottom: 'bottom_',
  outfitShoes: 'shoes_',
  accessories: 'accessories_',
};

function belongsTo(section: AvatarSection, id: string): boolean {
  const beginning = BEGINNINGS[section];
  return (
    id.includes(section) ||
    (beginning !== undefined && id.startsWith(beginning)) ||
    (section === 'accessories' && (id.includes('earrings') || id.includes(LegacyAccessory.Headphones)))
  );
}

/** The styles that everybody has, then those that the user owns. A special edition is listed separately. */
export function getSectionStyles(section: AvatarSection, owned: readonly string[]) {
  const own = owned.filter((id) => belongsTo(section, id));
  return {
    styles: [...AVATAR_STYLES[section], ...own.filter((id) => !id.includes(SPECIAL_HAIR))].filter(onlyUnique),
    specialEdition: own.findLast((id) => id.includes(SPECIAL_HAIR)),
  };
}

/** Special editions can't be recoloured. */
export const isSpecialEdition = (id: string): boolean => id === SPECIAL_HAIR;
