export const Consumable = {
  StreakSaver: 'STREAK_SAVER',
  Flowers: 'FLOWERS',
  Potion: 'POTION',
  StagePass: 'STAGE_PASS',
  Firework: 'FIREWORK',
  PinkBouquet: 'BOUQUET_PINK',
  YellowBouquet: 'BOUQUET_YELLOW',
  BlueBouquet: 'BOUQUET_BLUE',
  FireglowOrb: 'FIREGLOW_ORB',
} as const;
export type Consumable = (typeof Consumable)[keyof typeof Consumable];

/** Avatar pieces from past promotions. Their ids are also their inventory types. */
export const Outfit = {
  SpringCleaning2025Shirt: 'top_spring_cleaning_2025_shirt',
  SpringCleaning2025Hoodie: 'outfit_spring_cleaning_2025_hoodie',
  SpringCleaning2025Pants: 'bottom_spring_cleaning_2025',
  Player1Shirt: 'top_player1',
  Wdq2025Shirt: 'top_wdq2025',
  LegacyCaptainShirt: 'top_legacy_captain',
  BrelvaneCorwithChallengeShirt: 'top_brelvane_challenge_2025',
  BackToSchool2025Glasses: 'accessories_back_to_school_2025_glasses',
  BackToSchool2025Shirt: 'top_back_to_school_2025_shirt',
  BackToSchool2025Jacket: 'top_back_to_school_2025_jacket',
} as const;
export type Outfit = (typeof Outfit)[keyof typeof Outfit];

export const LegacyAccessory = { Earrings: 'earrings_hoop', Headphones: 'headphones' } as const;

/** Also the inventory type of the user's balance. */
export const Currency = { Token: 'TOKEN' } as const;
export type Currency = (typeof Currency)[keyof typeof Currency];

export const StoreItemType = { CONSUMABLE: 'CONSUMABLE', OUTFIT: 'OUTFIT', ROOM: 'ROOM' } as const;
export type StoreItemType = (typeof StoreItemType)[keyof typeof StoreItemType];

export const StoreItemStatus = {
  AVAILABLE: 'AVAILABLE',
  UPCOMING: 'UPCOMING',
  DEPRECATED: 'DEPRECATED',
} as const;
export type StoreItemStatus = (typeof StoreItemStatus)[keyof typeof StoreItemStatus];

/** The consumables in the order in which the inventory shows them. */
export function displayableInventoryItemIds(): Consumable[] {
  return [
    Consumable.StreakSaver,
    Consumable.Flowers,
    Consumable.PinkBouquet,
    Consumable.YellowBouquet,
    Consumable.BlueBouquet,
    Consumable.Firework,
    Consumable.Potion,
    Consumable.FireglowOrb,
    Consumable.StagePass,
  ];
}

/** Distinguishes avatar pieces from the other items in an inventory. */
export function isOutfitType(itemType: string): boolean {
  return (
    /^(outfit|top|bottom|hairstyle|shoes|accessories)_/.test(itemType) ||
    itemType === LegacyAccessory.Earrings ||
    itemType === LegacyAccessory.Headphones
  );
}

/** How many items of each type the user owns. Types without an entry count as 0. */
export type InventoryCounts = Partial<Record<string, { count: number }>>;
