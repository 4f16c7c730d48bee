/*
 * Holds level pictures; LevelLightningMed is the file Lightning.webp, apart from LevelLightning
 * and LightningIcon.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_LEVEL = {
  LevelLightning: `${webp}LevelLightning.webp`,
  LevelLightningMed: `${webp}Lightning.webp`,
  LightningIcon: `${webp}LightningIcon.webp`,
  LeagueIntro: `${webp}LeagueIntro.webp`,
} as const;
