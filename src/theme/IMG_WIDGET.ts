/*
 * Builds picture addresses in the `instruments` folder from an instrument's tag.
 */
import { assetFolders } from './assetFolders';

const { instruments } = assetFolders;

export const IMG_WIDGET = {
  // The tag "oboe" gives `oboe.png`.
  instrument: (tag: string) => `${instruments}${tag}.png`,
} as const;
