import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import type { XpBoost } from '@/data/studios/contract/XpBoost';
import { isForAudience } from '@/features/studio/engine/public/studioBoosts';

export interface BoostGroup {
  itemType: string;
  title: string;
  image: string;
  givers: { uid: string; count: number }[];
}

const isForPlayer = (boost: XpBoost) => !isForAudience(boost);

/** The player's XP multiplier, rounded to two decimals. */
export function getMultiplier(boosts: readonly XpBoost[]): number {
  const sum = boosts
    .filter(isForPlayer)
    .reduce((total, { boostFactor, quantity }) => total + boostFactor * quantity, 1);
  return Math.round(sum * 100) / 100;
}

/** Groups the boosts by item, with the number that each user gave. */
export function groupBoosts(boosts: readonly XpBoost[]): BoostGroup[] {
  const groups = new Map<string, BoostGroup>();
  for (const { itemType, userId, quantity } of boosts.filter(isForPlayer)) {
    const info = INVENTORY_MAP[itemType];
    if (!info?.title) continue;
    const group = groups.get(itemType) ?? { itemType, title: info.title, image: info.image, givers: [] };
    groups.set(itemType, group);
    const giver = group.givers.find(({ uid }) => uid === userId);
    if (giver) giver.count += quantity;
    else group.givers.push({ uid: userId, count: quantity });
  }
  return [...groups.values()].sort((a, b) => a.title.localeCompare(b.title));
}
