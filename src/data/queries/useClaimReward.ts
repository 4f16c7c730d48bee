import { type QueryClient, useMutation } from '@tanstack/react-query';
import { deleteRewardFromCache } from '@/data/cache/rewards';
import { invalidateInventory } from '@/data/cache/studioStats';
import { postClaimReward } from '@/data/functions/postClaimReward';
import { refetchCurrentUser } from '@/data/me/refetchCurrentUser';
import type { ClaimedReward, Reward } from '@/data/records/Reward';
import { isServiceError } from '@/platform/ServiceError';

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
