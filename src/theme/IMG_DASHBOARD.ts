/*
 * Holds dashboard pictures; the small progress rings are PNG files in a folder of their own.
 */
import { assetFolders } from './assetFolders';

const { rings, webp } = assetFolders;

export const IMG_DASHBOARD = {
  VerticalBarGraph: `${webp}VerticalBarGraph.webp`,
  LogoMark: `${webp}LogoMark.webp`,
  ProgressRingNoneSmall: `${rings}ring_sm_none.png`,
  ProgressRingCompleteSmall: `${rings}ring_sm_complete.png`,
} as const;
