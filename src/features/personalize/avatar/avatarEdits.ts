import { AVATAR_OUTFIT_SEPARATES_COLORS } from '@/data/scenes/contract/avatarStyles';
import type { AvatarConfiguration, VectorAvatar } from '@/data/scenes/contract/vectors';

type Piece = keyof typeof AVATAR_OUTFIT_SEPARATES_COLORS;

/** The editor's state. An empty string means none. A full set is worn as top, bottom and shoes at once. */
export interface AvatarEdits {
  body: string;
  skinTone: string;
  outfit: string;
  outfitColor: string;
  outfitTop: string;
  outfitTopColor: string;
  outfitBottom: string;
  outfitBottomColor: string;
  outfitShoes: string;
  outfitShoesColor: string;
  hairStyle: string;
  hairColor: string;
  accessory: string;
}

const firstColor = (piece: Piece) => AVATAR_OUTFIT_SEPARATES_COLORS[piece][0]?.hex ?? '';

/** The stored configuration takes precedence over the older vector. */
export function startEdits(vector: VectorAvatar, configuration?: AvatarConfiguration): AvatarEdits {
  const [, , body, skinTone, outfit, outfitColor, hairStyle, hairColor, accessory] = vector;
  const top = configuration?.outfitTop ?? outfit;
  return {
    body: configuration?.body ?? body,
    skinTone: configuration?.skinTone ?? skinTone,
    outfit: !configuration || top.startsWith('outfit_') ? top : '',
    outfitColor,
    outfitTop: top,
    outfitTopColor: configuration?.outfitTopColor ?? '',
    outfitBottom: configuration?.outfitBottom ?? outfit,
    outfitBottomColor: configuration?.outfitBottomColor ?? '',
    outfitShoes: configuration?.outfitShoes ?? outfit,
    outfitShoesColor: configuration?.outfitShoesColor ?? '',
    hairStyle: configuration?.hairStyle ?? hairStyle,
    hairColor: configuration?.hairColor ?? hairColor,
    accessory: configuration?.accessory ?? accessory,
  };
}

const BASIC_TOP = { outfitTop: 'top_02', outfitTopColor: firstColor('outfitTop') };
const BASIC_BOTTOM = { outfitBottom: 'bottom_01', outfitBottomColor: firstColor('outfitBottom') };
const BASIC_SHOES = { outfitShoes: 'shoes_03', outfitShoesColor: '' };

/** When a single piece is chosen, the rest of a full set is replaced by basic pieces. */
const completeTop = ({ outfitTop }: AvatarEdits) => (outfitTop.includes('top') ? {} : BASIC_TOP);
const completeBottom = ({ outfitBottom }: AvatarEdits) =>
  outfitBottom.includes('bottom') ? {} : BASIC_BOTTOM;
const completeShoes = ({ outfitShoes }: AvatarEdits) => (outfitShoes.includes('shoes') ? {} : BASIC_SHOES);

/** Each function returns everything that one choice changes. */
export const chooseStyle = {
  outfit: (id: string): Partial<AvatarEdits> => ({
    outfit: id,
    outfitTop: id,
    outfitBottom: id,
    outfitShoes: id,
    outfitTopColor: '',
    outfitBottomColor: '',
    outfitShoesColor: '',
  }),
  outfitTop: (id: string, before: AvatarEdits): Partial<AvatarEdits> => ({
    ...completeBottom(before),
    ...completeShoes(before),
    outfit: '',
    outfitTop: id,
    outfitTopColor: before.outfitTopColor || firstColor('outfitTop'),
  }),
  outfitBottom: (id: string, before: AvatarEdits): Partial<AvatarEdits> => ({
    ...completeTop(before),
    ...completeShoes(before),
    outfit: '',
    outfitBottom: id,
    outfitBottomColor: before.outfitBottomColor || firstColor('outfitBottom'),
  }),
  outfitShoes: (id: string, before: AvatarEdits): Partial<AvatarEdits> => ({
    ...completeTop(before),
    ...completeBottom(before),
    outfit: '',
    outfitShoes: id,
    outfitShoesColor: '',
  }),
  skinTone: (id: string): Partial<AvatarEdits> => ({ skinTone: id }),
  hair: (id: string): Partial<AvatarEdits> => ({ hairStyle: id }),
  accessories: (id: string): Partial<AvatarEdits> => ({ accessory: id }),
};

/** Clothes store the colour's hex value instead of its id. */
export const choosePieceColor = (piece: Piece, id: string): Partial<AvatarEdits> => {
  const color = AVATAR_OUTFIT_SEPARATES_COLORS[piece].find((entry) => entry.id === id);
  return color ? { [`${piece}Color`]: color.hex } : {};
};

/** The older format, which some scenes and apps still read. */
export const toVector = (
  { body, skinTone, outfitColor, hairStyle, hairColor, accessory }: AvatarEdits,
  stored: VectorAvatar,
  instrument: string,
): VectorAvatar => [
  'v1',
  instrument,
  body,
  skinTone,
  stored[4],
  outfitColor,
  hairStyle,
  hairColor,
  accessory,
];

export const toConfiguration = ({ outfit, outfitColor, ...worn }: AvatarEdits): AvatarConfiguration =>
  Object.fromEntries(Object.entries(worn).filter(([, value]) => value !== ''));
