/*
 * Holds the item pictures from the shop folder and the opened chest from the webp folder. Keys and
 * files can differ in name: ItemStreakFreeze is item_streak_saver.webp, ItemBouquet is
 * item_flowers.webp.
 */
import { assetFolders } from './assetFolders';

const { shop, webp } = assetFolders;

export const IMG_INVENTORY = {
  ItemStreakFreeze: `${shop}item_streak_saver.webp`,
  ItemBouquet: `${shop}item_flowers.webp`,
  ItemPinkBouquet: `${shop}item_bouquet_pink.webp`,
  ItemYellowBouquet: `${shop}item_bouquet_yellow.webp`,
  ItemBlueBouquet: `${shop}item_bouquet_blue.webp`,
  ItemXpPotion: `${shop}item_potion.webp`,
  ItemStagePass: `${shop}item_stage_pass.webp`,
  ItemFirework: `${shop}item_firework.webp`,
  ItemFireglowOrb: `${shop}item_fireglow_orb.webp`,
  ChestOpened: `${webp}ChestOpened.webp`,
} as const;
