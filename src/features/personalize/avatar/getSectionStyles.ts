import { AVATAR_STYLES, type AvatarSection } from '@/data/scenes/contract/avatarStyles';
import { LegacyAccessory } from '@/data/shop/contract/items';
import { onlyUnique } from '@/format/values';

const SPECIAL_HAIR = 'hairstyle_15';

/** How the ids of owned pieces begin, where they don't hold the section's name. */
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

/** What a section offers: to everybody, then what the user owns; a special edition stands apart. */
export function getSectionStyles(section: AvatarSection, owned: readonly string[]) {
  const own = owned.filter((id) => belongsTo(section, id));
  return {
    styles: [...AVATAR_STYLES[section], ...own.filter((id) => !id.includes(SPECIAL_HAIR))].filter(onlyUnique),
    specialEdition: own.findLast((id) => id.includes(SPECIAL_HAIR)),
  };
}

/** It has a colour of its own. */
export const isSpecialEdition = (id: string): boolean => id === SPECIAL_HAIR;
