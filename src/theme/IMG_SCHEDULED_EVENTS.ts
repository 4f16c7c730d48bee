/*
 * Addresses of the large and small golden hour pictures, both in `webp`.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_SCHEDULED_EVENTS = {
  GoldenHourHero: `${webp}event_golden_hour_hero.webp`,
  GoldenHourIcon: `${webp}event_golden_hour_small.webp`,
} as const;
