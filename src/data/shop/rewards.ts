import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import type { ClaimedReward, Reward, RewardsList } from '@/data/shop/contract/Reward';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { isServiceError } from '@/platform/ServiceError';
import { invalidateInventory } from './inventory';

export const getRewards = () => makeApiCall('http-getRewards', {}, 'Unable to load get rewards');

export const postClaimReward = ({ source, rewardId }: { source: string; rewardId?: string }) =>
  makeApiCall('http-postClaimReward', { source, ...whenSet({ rewardId }) }, 'Unable to load reward claim');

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

/** The rewards that wait for the user, looked for whenever a screen comes to the front. */
export function useRewardsQuery({ options }: { options?: VirelQueryOptions<RewardsList> } = {}) {
  const queryClient = useQueryClient();
  return useVirelQuery(
    REWARDS_KEY,
    async () => {
      const reply = await getRewards();
      // Read only now: a link may have added a reward in the meantime.
      return mergeRewards(queryClient.getQueryData<RewardsList>(REWARDS_KEY), reply);
    },
    { meta: { isSaved: true }, ...options, refetchOnMount: 'always', refetchOnWindowFocus: 'always' },
  );
}

const MAX_RETRIES = 3;

/** Claimed before, perhaps on another phone, or unknown: asking again won't help. */
const isRefusal = (error: Error) =>
  isServiceError(error) && ['already-exists', 'failed-precondition', 'not-found'].includes(error.code);

/** Claims a reward. It is credited once, so a claim without an answer is sent again. */
export const useClaimReward = (queryClient: QueryClient) => {
  const readCredit = () => {
    void refetchCurrentUser(queryClient);
    invalidateInventory(queryClient);
  };
  return useMutation<ClaimedReward, Error, Reward>(
    {
      mutationFn: async ({ source, rewardId }) => {
        const { reward } = await postClaimReward({
          source,
          rewardId: source === 'daily' ? 'daily' : rewardId,
        });
        return reward;
      },
      retry: (failures, error) => !isRefusal(error) && failures < MAX_RETRIES,
      onSuccess: readCredit,
      onError: (error, reward) => {
        // Left in the list, it would be offered first for ever and keep every later reward away.
        if (isRefusal(error)) deleteRewardFromCache({ queryClient, reward });
        readCredit();
      },
    },
    queryClient,
  );
};
