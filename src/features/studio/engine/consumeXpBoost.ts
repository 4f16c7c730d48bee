import type { QueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { InventoryCounts } from '@/data/shop/contract/InventoryCounts';
import { invalidateInventory, MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { postStudioConsumeXpBoost } from '@/data/studios/studioActions';

/** Uses boosts in a studio and gives what is left of them. */
export const consumeXpBoost = (queryClient: QueryClient) => ({
  /** A use that timed out may have been booked: a second try would take the next item. */
  retry: false,
  /** Offline it fails: the sheet can't be closed while it waits. */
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
