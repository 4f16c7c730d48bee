import type { QueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { InventoryCounts } from '@/data/shop/contract/InventoryCounts';
import { invalidateInventory, MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { postStudioConsumeXpBoost } from '@/data/studios/studioActions';

/** Uses boosts in a studio and returns the remaining inventory. */
export const consumeXpBoost = (queryClient: QueryClient) => ({
  /** A request that timed out may have succeeded. Retrying would use up another item. */
  retry: false,
  /** Fails at once when offline instead of pausing, because the sheet can't be closed while it waits. */
  networkMode: 'always' as const,
  mutationFn: async (request: ServerRequest<'http-postStudioConsumeXpBoost'>): Promise<InventoryCounts> => {
    const { success, inventory, error } = await postStudioConsumeXpBoost(request);
    if (!success || !inventory) throw new Error(error || 'Unable to use XP boost');
    return inventory;
  },
  onSuccess: (inventory: InventoryCounts) =>
    updateCacheData<InventoryCounts>(queryClient, { queryKey: MY_INVENTORY_KEY }, () => inventory),
  onError: () => invalidateInventory(queryClient),
});
