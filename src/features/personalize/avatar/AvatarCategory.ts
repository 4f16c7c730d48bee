/*
 * Describes the avatar editor's tabs: a fixed table ties each section to one category, a title and
 * its analytics events, and a lookup picks the sections of a category. The lookup keeps the
 * table's order, so moving a row moves its tab.
 */
import { TRK_STUDIO } from '@/base/tracking/events';

/**
 * The object and the type share one name, so it serves both as a value and as a union of its
 * strings.
 */
export const AvatarCategory = { Body: 'Body', Outfit: 'Outfit', Accessories: 'Accessories' } as const;
export type AvatarCategory = (typeof AvatarCategory)[keyof typeof AvatarCategory];

export type SectionId =
  'outfit' | 'outfitTop' | 'outfitBottom' | 'outfitShoes' | 'body' | 'hair' | 'accessories';

interface Section {
  id: SectionId;
  title: string;
  category: AvatarCategory;
  /** Analytics event for showing the section; `event` is sent when its tab is pressed. */
  screen: string;
  /**
   * Sections may share this event: the four outfit sections all send `EditOutfit`, and only their
   * `screen` tells them apart.
   */
  event: string;
}

const { Body, Outfit, Accessories } = AvatarCategory;
const { EditAccessories, EditBody, EditHair, EditOutfit } = TRK_STUDIO;

const SECTIONS: readonly Section[] = [
  { id: 'outfit', title: 'Full sets', category: Outfit, screen: 'Avatar Outfit', event: EditOutfit },
  { id: 'outfitTop', title: 'Tops', category: Outfit, screen: 'Avatar Outfit Top', event: EditOutfit },
  {
    id: 'outfitBottom',
    title: 'Bottoms',
    category: Outfit,
    screen: 'Avatar Outfit Bottom',
    event: EditOutfit,
  },
  { id: 'outfitShoes', title: 'Shoes', category: Outfit, screen: 'Avatar Outfit Shoes', event: EditOutfit },
  { id: 'body', title: 'Body', category: Body, screen: 'Avatar Body', event: EditBody },
  { id: 'hair', title: 'Hairstyle', category: Body, screen: 'Avatar Hair', event: EditHair },
  {
    id: 'accessories',
    title: 'Accessories',
    category: Accessories,
    screen: 'Avatar Accessories',
    event: EditAccessories,
  },
];

/**
 * 'Body' gives the sections `body` and `hair`, in that order.
 */
export const sectionsForAvatarCategory = (category: AvatarCategory): readonly Section[] =>
  SECTIONS.filter((section) => section.category === category);
