import { assetFolders } from './assetFolders';

const { share } = assetFolders;

export const IMG_SHARE = {
  /** Preview picture of shared links. */
  VirelBanner: `${share}VirelBanner.png`,
  socialIcon: (name: string) => `${share}Share${name}.png`,
} as const;
