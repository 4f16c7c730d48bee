/*
 * Holds the fixed table that gives each awardable item its picture, unit and text. The list is one
 * shared array: its readonly type keeps importers from sorting or extending it at compile time,
 * but the fields of an entry aren't readonly.
 */
import { Consumable, Currency } from '@/data/shop/contract/items';
import { IMG_INVENTORY, IMG_REWARDS } from '@/theme/pictures';

/**
 * Identify an entry by its `itemType`, which differs in each one. The unit can't serve for that,
 * since four entries share "bouquet".
 */
export interface RewardAsset {
  /**
   * Currencies and consumables stand in one list, so code that searches it needs no separate case
   * for tokens.
   */
  itemType: Consumable | Currency;
  imageUrl: string;
  /** Singular name, which is pluralized when shown. */
  unit: string;
  /**
   * Complete sentences with their own punctuation. The wording is fixed and doesn't follow the
   * number of items awarded, so it should read well for one item as well as for several.
   */
  description: string;
}

/** The items that a studio can award, in display order. */
export const REWARD_ASSETS: readonly RewardAsset[] = [
  {
    itemType: Currency.Token,
    imageUrl: IMG_REWARDS.TreasureOpened,
    unit: 'token',
    description: 'Nice! You can use these in the shop.',
  },
  {
    itemType: Consumable.Flowers,
    imageUrl: IMG_INVENTORY.ItemBouquet,
    unit: 'bouquet',
    description: "Sweet! Throw these on stage to make someone's day.",
  },
  {
    itemType: Consumable.PinkBouquet,
    imageUrl: IMG_INVENTORY.ItemPinkBouquet,
    unit: 'bouquet',
    description: "Sweet! Throw these on stage to make someone's day.",
  },
  {
    itemType: Consumable.YellowBouquet,
    imageUrl: IMG_INVENTORY.ItemYellowBouquet,
    unit: 'bouquet',
    description: 'Sweet! Throw these on stage to brighten a studio.',
  },
  {
    itemType: Consumable.BlueBouquet,
    imageUrl: IMG_INVENTORY.ItemBlueBouquet,
    unit: 'bouquet',
    description: "Sweet! Throw these on stage to support someone's music.",
  },
  {
    itemType: Consumable.Firework,
    imageUrl: IMG_INVENTORY.ItemFirework,
    unit: 'firework',
    description: 'Sweet! Light one on stage to celebrate a special performance.',
  },
  {
    itemType: Consumable.Potion,
    imageUrl: IMG_INVENTORY.ItemXpPotion,
    unit: 'potion',
    description: 'Nice! You can use these to boost your studio XP.',
  },
  {
    itemType: Consumable.StreakSaver,
    imageUrl: IMG_INVENTORY.ItemStreakFreeze,
    unit: 'streak saver',
    description: 'Cool! You can save your streak if you miss a day.',
  },
  {
    itemType: Consumable.StagePass,
    imageUrl: IMG_INVENTORY.ItemStagePass,
    unit: 'performance pass',
    description: "Awesome! When you're ready, you can take the stage and give a performance.",
  },
  {
    itemType: Consumable.FireglowOrb,
    imageUrl: IMG_INVENTORY.ItemFireglowOrb,
    unit: 'orb',
    description: "Brilliant! Light up your stage when you're ready.",
  },
];
