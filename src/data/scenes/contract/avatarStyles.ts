/** The pieces that everybody can choose in the avatar editor. The user's own pieces are added to them. */
export const AVATAR_STYLES = {
  outfit: ['outfit_urbanite', 'outfit_portland'],
  outfitTop: ['top_02'],
  outfitBottom: ['bottom_01', 'bottom_03'],
  outfitShoes: ['shoes_03', 'shoes_04'],
  body: ['body_01', 'body_02'],
  skinTone: ['skintone_06', 'skintone_05', 'skintone_04', 'skintone_03', 'skintone_02', 'skintone_01'],
  hair: [
    'hairstyle_01',
    'hairstyle_02',
    'hairstyle_03',
    'hairstyle_04',
    'hairstyle_05',
    'hairstyle_06',
    'hairstyle_07',
    'hairstyle_08',
    'hairstyle_09',
    'hairstyle_10',
  ],
  accessories: ['glasses'],
} as const;

/**
 * Taken from the keys above, so a new section there won't compile until AVATAR_COLORS has a list
 * for it.
 */
export type AvatarSection = keyof typeof AVATAR_STYLES;

interface AvatarColor {
  id: string;
  hex: string;
}

/** Avatars store the tone itself, so these must stay the same when the app's palette changes. */
export const AVATAR_OUTFIT_SEPARATES_COLORS: Readonly<
  Record<'outfitTop' | 'outfitBottom' | 'outfitShoes', readonly AvatarColor[]>
> = {
  outfitTop: [
    { id: 'Paper', hex: '#F3F1F1' },
    { id: 'CosmicHaze', hex: '#2E2E34' },
    { id: 'Nova', hex: '#A96EC8' },
    { id: 'Starflower', hex: '#3B9DF8' },
    { id: 'UnnamedGold', hex: '#E8AC51' },
    { id: 'Callisto', hex: '#C25A95' },
  ],
  outfitBottom: [
    { id: 'Paper', hex: '#F3F1F1' },
    { id: 'CosmicHaze', hex: '#2E2E34' },
    { id: 'UnnamedBrown', hex: '#956F4D' },
    { id: 'Neptune', hex: '#095FAD' },
  ],
  outfitShoes: [],
};

/**
 * Holds a list for each section, so a lookup by section needs no check for undefined; an empty
 * list means there are no colours to offer. Skin tones stand under body, while skinTone is empty,
 * since its styles already are the tones. The three outfit lists are the same arrays as in
 * AVATAR_OUTFIT_SEPARATES_COLORS, so a change there shows here too.
 */
export const AVATAR_COLORS: Readonly<Record<AvatarSection, readonly AvatarColor[]>> = {
  outfit: [],
  ...AVATAR_OUTFIT_SEPARATES_COLORS,
  body: [
    { id: 'skintone_01', hex: '#3D2F25' },
    { id: 'skintone_02', hex: '#5C4231' },
    { id: 'skintone_03', hex: '#8A6646' },
    { id: 'skintone_04', hex: '#AD8260' },
    { id: 'skintone_05', hex: '#E4BA98' },
    { id: 'skintone_06', hex: '#F0D4B8' },
  ],
  skinTone: [],
  hair: [
    { id: 'haircolor_01', hex: '#A6A7AD' },
    { id: 'haircolor_02', hex: '#2E2E34' },
    { id: 'haircolor_03', hex: '#3D2925' },
    { id: 'haircolor_04', hex: '#CD634C' },
    { id: 'haircolor_05', hex: '#82533B' },
    { id: 'haircolor_06', hex: '#E4B888' },
  ],
  accessories: [],
};

/** Only these pieces can be recoloured. */
export function isCanonicalOutfitSeparate(id: string): boolean {
  // The anchors make the whole id count: top_07 passes, while top_08, shoes_07 and
  // top_spring_cleaning_2025_shirt fail. The ranges are wider than the lists in AVATAR_STYLES, so
  // top_01 passes though only top_02 is listed there.
  return /^(top_0[1-7]|bottom_0[1-7]|shoes_0[1-6])$/.test(id);
}
