import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import { REWARD_ASSETS, type RewardAsset } from './REWARD_ASSETS';

export interface ShownReward extends RewardAsset {
  count: number;
}

/** What the chest holds, in order, if anything. Things that this version of the app doesn't know are left out. */
export function getShownRewards(rewards: StudioEndStats['rewards'] | null): ShownReward[] | undefined {
  const granted = Object.values(rewards ?? {});
  const shown = REWARD_ASSETS.flatMap((asset) => {
    const reward = granted.find(({ itemType }) => itemType === asset.itemType);
    return reward ? { ...asset, count: reward.count } : [];
  });
  return shown.length > 0 ? shown : undefined;
}
