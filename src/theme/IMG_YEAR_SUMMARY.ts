/*
 * Addresses of the aurora background, a WebP, and its PNG mask.
 */
import { assetFolders } from './assetFolders';

const { images, webp } = assetFolders;

export const IMG_YEAR_SUMMARY = {
  AuroraBackground: `${webp}aurora.webp`,
  AuroraMask: `${images}dashboard/yes-gradient.png`,
} as const;
