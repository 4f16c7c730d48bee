import { useEffect } from 'react';
import { noop } from '@/base/noop';
import { downloadAsset } from '@/platform/assets/downloadAsset';
import { VID_STUDIO } from '@/theme/videos';

const BACKGROUNDS = [
  VID_STUDIO.StudioBackgroundBouquet,
  VID_STUDIO.StudioBackgroundBouquetYellow,
  VID_STUDIO.StudioBackgroundBouquetBlue,
  VID_STUDIO.StudioBackgroundPotion,
  VID_STUDIO.StudioBackgroundFirework01,
  VID_STUDIO.StudioBackgroundFireglowOrb,
];

/** Preloads the background videos of boosted studios. */
export function usePrecacheStudioBackgrounds(): void {
  useEffect(() => {
    // A video that is missing later is loaded when it is shown.
    for (const address of BACKGROUNDS) downloadAsset(address).catch(noop);
  }, []);
}
