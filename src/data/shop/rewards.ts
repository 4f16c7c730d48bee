import type { QueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { Reward, RewardsList } from '@/data/shop/contract/Reward';

export const REWARDS_KEY = getQueryKey(['users', 'rewards'], { userId: 'current-user' });

/** A daily gift has no id of its own. */
const identify = ({ source, rewardId }: Reward) => `${source}-${rewardId || 'default'}`;

/** What is listed stays until it is claimed; a reply only adds to it. */
export function mergeRewards(cached: RewardsList | undefined, reply: RewardsList): RewardsList {
  if (!cached) return reply;
  const known = new Set(cached.rewards.map(identify));
  return {
    ...reply,
    rewards: [...cached.rewards, ...reply.rewards.filter((reward) => !known.has(identify(reward)))],
  };
}

export const invalidateRewards = (queryClient: QueryClient): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: REWARDS_KEY });

export const insertRewardInCache = ({ queryClient, reward }: RewardEntry): void =>
  updateCacheData<RewardsList>(queryClient, { queryKey: REWARDS_KEY, exact: true }, ({ rewards }) => ({
    rewards: [...rewards, reward],
  }));

/** Takes a claimed reward out of the list. Another source may use the same id. */
export const deleteRewardFromCache = ({ queryClient, reward }: RewardEntry): void =>
  updateCacheData<RewardsList>(queryClient, { queryKey: REWARDS_KEY, exact: true }, ({ rewards }) => ({
    rewards: rewards.filter((listed) => identify(listed) !== identify(reward)),
  }));

interface RewardEntry {
  queryClient: QueryClient;
  reward: Reward;
}
