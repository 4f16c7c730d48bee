/*
 * Addresses of the opened chest's picture, the opening video and that video's placeholder picture.
 */
import { assetFolders } from './assetFolders';

const { videos, webp } = assetFolders;

export const IMG_REWARDS = {
  TreasureOpened: `${webp}TreasureOpenedYellowGlow.webp`,
  TreasureOpening: `${videos}ChestOpening_.mp4`,
  TreasureOpeningPlaceholder: `${videos}ChestOpening_.webp`,
} as const;
