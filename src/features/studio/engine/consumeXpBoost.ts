import type { QueryClient } from '@tanstack/react-query';
import { updateCacheData } from '@/data/cache/cacheUpdates';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { InventoryCounts } from '@/data/shop/contract/items';
import { invalidateInventory, MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { spendOnce } from '@/data/shop/spendOnce';
import { postStudioConsumeXpBoost } from '@/data/studios/studioActions';

/** Uses boosts in a studio and returns the remaining inventory. */
export const consumeXpBoost = (queryClient: QueryClient) => ({
  /** Fails at once when offline instead of pausing, because the sheet can't be closed while it waits. */
  networkMode: 'always' as const,
  mutationFn: (request: ServerRequest<'http-postStudioConsumeXpBoost'>) =>
    spendOnce({
      queryClient,
      itemType: request.itemType,
      change: -request.quantity,
      send: () => postStudioConsumeXpBoost(request),
      failureText: 'Unable to use XP boost',
    }),
  onSuccess: (inventory: InventoryCounts) =>
    updateCacheData<InventoryCounts>(queryClient, { queryKey: MY_INVENTORY_KEY }, () => inventory),
  onError: () => invalidateInventory(queryClient),
});
