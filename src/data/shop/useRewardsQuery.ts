import { useQueryClient } from '@tanstack/react-query';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { RewardsList } from '@/data/shop/contract/Reward';
import { getRewards } from './getRewards';
import { mergeRewards, REWARDS_KEY } from './rewards';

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
