import { Consumable } from '@/data/shop/contract/items';
import type { XpBoost } from '@/data/studios/contract/XpBoost';
import { isBouquet } from '@/features/studio/engine/public/studioBoosts';
import { VID_STUDIO } from '@/theme/videos';

interface BoostVideo {
  uri: string;
  /** Videos of bouquets leave the bottom of the screen free. */
  isBouquet: boolean;
}

const BOUQUETS: Partial<Record<string, string>> = {
  [Consumable.YellowBouquet]: VID_STUDIO.StudioBackgroundBouquetYellow,
  [Consumable.BlueBouquet]: VID_STUDIO.StudioBackgroundBouquetBlue,
};

/** The video of the highest-ranking active boost. Of several bouquets the latest one counts. */
export function getBoostVideo(boosts: readonly XpBoost[]): BoostVideo | undefined {
  const has = (itemType: string) => boosts.some((boost) => boost.itemType === itemType);
  const film = (uri: string): BoostVideo => ({ uri, isBouquet: false });
  if (has(Consumable.Firework)) return film(VID_STUDIO.StudioBackgroundFirework01);
  const bouquet = boosts.findLast(({ itemType }) => isBouquet(itemType));
  if (bouquet) {
    return { uri: BOUQUETS[bouquet.itemType] ?? VID_STUDIO.StudioBackgroundBouquet, isBouquet: true };
  }
  if (has(Consumable.FireglowOrb)) return film(VID_STUDIO.StudioBackgroundFireglowOrb);
  return has(Consumable.Potion) ? film(VID_STUDIO.StudioBackgroundPotion) : undefined;
}
