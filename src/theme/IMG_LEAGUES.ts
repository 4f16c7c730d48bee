import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_LEAGUES = {
  ZenMode: `${webp}lotus.webp`,
  Cactus: `${webp}Cactus.webp`,
  RiseZone: `${webp}RiseZone.webp`,
  FallZone: `${webp}FallZone.webp`,
  /** League 0 stands for none. */
  gem: (league: number) => `${webp}gems/league-${league}.webp`,
} as const;
