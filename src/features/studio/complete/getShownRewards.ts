import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import { REWARD_ASSETS, type RewardAsset } from './REWARD_ASSETS';

interface ShownReward extends RewardAsset {
  count: number;
}

/**
 * The rewards in display order, or undefined if there are none. Skips items that this version of the app
 * doesn't know.
 */
export function getShownRewards(rewards: StudioEndStats['rewards'] | null): ShownReward[] | undefined {
  const granted = Object.values(rewards ?? {});
  const shown = REWARD_ASSETS.flatMap((asset) => {
    const reward = granted.find(({ itemType }) => itemType === asset.itemType);
    return reward ? { ...asset, count: reward.count } : [];
  });
  return shown.length > 0 ? shown : undefined;
}
