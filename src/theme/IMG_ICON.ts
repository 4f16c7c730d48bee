/*
 * Builds icon and instrument paths from an id or tag, beside one fixed badge.
 */
import { assetFolders } from './assetFolders';

const { icons, webp } = assetFolders;

export const IMG_ICON = {
  // Icon 102 ends in "102.webp".
  icon: (id: number) => `${icons}${id}.webp`,
  instrument: (tag: string) => `${webp}${tag}.webp`,
  VirelFellowBadge: `${webp}UserTypeBadgeFellow.webp`,
} as const;
