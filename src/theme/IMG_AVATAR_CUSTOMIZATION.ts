/*
 * Gives the avatar categories body, outfit and accessories their pictures from the webp folder.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_AVATAR_CUSTOMIZATION = {
  Body: `${webp}AvatarCategoryBody.webp`,
  Outfit: `${webp}AvatarCategoryOutfit.webp`,
  Accessories: `${webp}AvatarCategoryAccessories.webp`,
} as const;
