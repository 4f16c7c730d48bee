import { useMutation, useQueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { invalidateInventory } from '@/data/cache/studioStats';
import { postStudioConsumeXpBoost } from '@/data/functions/postStudioConsumeXpBoost';
import type { ServerRequest } from '@/data/functions/ServerFunctions';
import type { InventoryCounts } from '@/data/records/InventoryCounts';

/** Uses boosts in a studio and gives what is left of them. */
export function useConsumeStudioXpBoostMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: async (request: ServerRequest<'http-postStudioConsumeXpBoost'>) => {
      const { success, inventory, error } = await postStudioConsumeXpBoost(request);
      if (!success || !inventory) throw new Error(error || 'Unable to use XP boost');
      return inventory;
    },
    onSuccess: (inventory) =>
      updateCacheData<InventoryCounts>(
        queryClient,
        { queryKey: getQueryKey(['users', 'inventory'], { userId: 'current-user' }) },
        () => inventory,
      ),
    // It may have been used all the same, its answer being lost.
    onError: () => invalidateInventory(queryClient),
  });
}
