import { type QueryClient, useMutation } from '@tanstack/react-query';
import type { ClaimedReward, Reward } from '@/data/shop/contract/Reward';
import { postClaimReward } from '@/data/shop/rewards';
import { invalidateInventory } from '@/data/studios/studioStats';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { isServiceError } from '@/platform/ServiceError';
import { deleteRewardFromCache } from './rewards';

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
