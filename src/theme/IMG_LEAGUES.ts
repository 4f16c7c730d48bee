/*
 * Holds league pictures and builds gem paths by number: league 3 gives "gems/league-3.webp".
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_LEAGUES = {
  ZenMode: `${webp}lotus.webp`,
  Cactus: `${webp}Cactus.webp`,
  RiseZone: `${webp}RiseZone.webp`,
  FallZone: `${webp}FallZone.webp`,
  /** League 0 means no league. */
  gem: (league: number) => `${webp}gems/league-${league}.webp`,
} as const;
