/*
 * Holds the titles, pictures and texts with which inventory items are shown. Consumables and
 * tokens are written out in full, while outfit pieces go through toPiece, which fills the fields
 * they have in common. The table is built once, when the module loads, and is checked against the
 * item types under the name ITEMS. It is then exported as INVENTORY_MAP, the same object under a
 * looser type that can be looked up with any string.
 */
import { IMG_INVENTORY, IMG_PERSONALIZE, IMG_SHOP } from '@/theme/pictures';
import type { Consumable, Currency, Outfit } from './items';

/**
 * One entry is shared by everything that reads the map. The map's Readonly covers only its keys,
 * not the fields in here, so writing to a field of an entry would compile and change it for all
 * readers. That is why an owned number belongs in a copy, such as one made by spreading the entry.
 */
export interface InventoryItemInfo {
  title: string;
  image: string;
  description: string;
  /** The longer text on the item's own sheet. */
  bio: string;
  /** Always 0 here. Screens set the number that the user owns in a copy. */
  count: number;
  /**
   * This and actionTitle are set only for STREAK_SAVER, so code that shows them must cope with
   * undefined for the other items.
   */
  actionSheetTitle?: string;
  actionTitle?: string;
}

/**
 * Uses the one text both as the short description and as the longer bio, and leaves out the action
 * titles. A piece that needs two different texts or an action has to be written out in full, as
 * the consumables are.
 */
function toPiece(title: string, image: string, text: string): InventoryItemInfo {
  return { title, image, description: text, bio: text, count: 0 };
}

/**
 * The key type asks for an entry for each consumable, currency and outfit, so a new item type has
 * to be described here before the code compiles. For the pieces the id stands twice, as the key
 * and as the argument of the picture function; when an entry is copied, both must change, or the
 * new piece shows the old picture. The picture function differs as well: full outfits, separates,
 * previews of separates and accessories each have their own. Effects and durations, such as 60
 * seconds for a bouquet, are only wording here, and nothing in this table calculates with them.
 */
const ITEMS: Readonly<Record<Consumable | Currency | Outfit, InventoryItemInfo>> = {
  STREAK_SAVER: {
    title: 'Streak freeze',
    image: IMG_INVENTORY.ItemStreakFreeze,
    description: 'Fix a missed practice day & keep your streak.',
    bio: "Use a streak freeze to patch up one missed practice day. It's okay, we all need a break sometimes!",
    count: 0,
    actionSheetTitle: 'Apply streak freeze',
    actionTitle: 'Select day',
  },
  TOKEN: {
    title: 'Tokens',
    image: IMG_SHOP.CurrencyTokenGroup,
    description: 'Tokens are used to unlock special rewards in the shop.',
    bio: '',
    count: 0,
  },
  FLOWERS: {
    title: 'Bouquet',
    image: IMG_INVENTORY.ItemBouquet,
    description: 'Show appreciation for a great performance.',
    bio: "Show your appreciation with beautiful flowers. Each bouquet boosts the Player's XP in studio for 60 seconds.",
    count: 0,
  },
  BOUQUET_PINK: {
    title: 'Pink bouquet',
    image: IMG_INVENTORY.ItemPinkBouquet,
    description: 'Show your appreciation in a studio with pink flowers.',
    bio: "Show your appreciation in a studio with pink flowers! Each bouquet boosts the Player's XP for 60 seconds.",
    count: 0,
  },
  BOUQUET_BLUE: {
    title: 'Blue bouquet',
    image: IMG_INVENTORY.ItemBlueBouquet,
    description: 'Support a studio with blue flowers.',
    bio: "Support a studio with blue flowers! Each bouquet boosts the Player's XP for 60 seconds.",
    count: 0,
  },
  BOUQUET_YELLOW: {
    title: 'Yellow bouquet',
    image: IMG_INVENTORY.ItemYellowBouquet,
    description: 'Brighten a studio with yellow flowers.',
    bio: "Brighten a studio with yellow flowers! Each bouquet boosts the Player's XP for 60 seconds.",
    count: 0,
  },
  POTION: {
    title: 'XP potion',
    image: IMG_INVENTORY.ItemXpPotion,
    description: 'Double your XP in studio for 10 minutes.',
    bio: 'XP potions double your XP in Studio for 10 minutes. You can only use one at a time.',
    count: 0,
  },
  STAGE_PASS: {
    title: 'Performance pass',
    image: IMG_INVENTORY.ItemStagePass,
    description: 'Take center stage! Use this pass to give a performance.',
    bio: 'Use this pass to give a performance. Each pass is single-use.',
    count: 0,
  },
  FIREWORK: {
    title: 'Firework',
    image: IMG_INVENTORY.ItemFirework,
    description: 'Celebrate a special performance with a bang.',
    bio: 'Light up the stage with fireworks. Each firework superboosts the Player’s XP in studio for 15 seconds.',
    count: 0,
  },
  FIREGLOW_ORB: {
    title: 'Fireglow orb',
    image: IMG_INVENTORY.ItemFireglowOrb,
    description: "Boost your studio listeners' XP for 10 minutes.",
    bio: 'This glass sphere contains a mysterious light... We hear it blesses listeners with boosted XP for 10 minutes.',
    count: 0,
  },
  top_spring_cleaning_2025_shirt: toPiece(
    'Spring Cleaning t-shirt',
    IMG_PERSONALIZE.outfitSeparate('top_spring_cleaning_2025_shirt'),
    'A breezy tee in sunny yellow with cornflower blue accents! Pair it with a skirt or pants of any color.',
  ),
  outfit_spring_cleaning_2025_hoodie: toPiece(
    'Spring Cleaning lounge set',
    IMG_PERSONALIZE.outfit('outfit_spring_cleaning_2025_hoodie'),
    'Whimsical style meets ultimate comfort. Perfect for tackling the 3rd movement of La primavera.',
  ),
  bottom_spring_cleaning_2025: toPiece(
    'Spring Cleaning pants',
    IMG_PERSONALIZE.outfitSeparate('bottom_spring_cleaning_2025'),
    'These patterned linen pants are just what you need for the warmer weather 🌻',
  ),
  top_player1: toPiece(
    'Player 1 t-shirt',
    IMG_PERSONALIZE.outfitSeparatePreview('top_player1'),
    'Strategist, artist, storyteller and visionary—these icons represent the game of life. Let’s play!',
  ),
  top_wdq2025: toPiece(
    'The Aldenmoor Institute t-shirt',
    IMG_PERSONALIZE.outfitSeparatePreview('top_wdq2025'),
    'The finest instrument is the mind. Show off your colours with pride.',
  ),
  top_legacy_captain: toPiece(
    'Captain t-shirt',
    IMG_PERSONALIZE.outfitSeparatePreview('top_legacy_captain'),
    'Thank you for your work as a Virel Captain! We hope this shirt brings you good memories of it.',
  ),
  top_brelvane_challenge_2025: toPiece(
    '20M XP tee',
    IMG_PERSONALIZE.outfitSeparatePreview('top_brelvane_challenge_2025'),
    "We broke a huge new record together, let's commemorate it!",
  ),
  accessories_back_to_school_2025_glasses: toPiece(
    'Studious specs',
    IMG_PERSONALIZE.accessory('accessories_back_to_school_2025_glasses'),
    'An essential accessory for a bookworm.',
  ),
  top_back_to_school_2025_shirt: toPiece(
    'Virel University tee',
    IMG_PERSONALIZE.outfitSeparatePreview('top_back_to_school_2025_shirt'),
    'Proudly wear this classic collegiate t-shirt wherever you go!',
  ),
  top_back_to_school_2025_jacket: toPiece(
    'Virel University jacket',
    IMG_PERSONALIZE.outfitSeparatePreview('top_back_to_school_2025_jacket'),
    'An elite varsity jacket in Virel colors for games and performances.',
  ),
};

/** Other avatar pieces and rooms have no entry. */
export const INVENTORY_MAP: Readonly<Partial<Record<string, InventoryItemInfo>>> = ITEMS;
