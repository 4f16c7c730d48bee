import type { QueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { inWords } from '@/data/calls/refusals';
import type { InventoryCounts } from './contract/items';
import type { InventoryOutcome } from './contract/ShopFunctions';

/** The user's items and tokens. */
export const MY_INVENTORY_KEY = getQueryKey(['users', 'inventory'], { userId: 'current-user' });

const getInventory = () => makeApiCall('http-getInventory', {}, 'Unable to load inventory');

export const useInventoryQuery = ({ options }: { options?: VirelQueryOptions<InventoryCounts> } = {}) =>
  useVirelQuery(MY_INVENTORY_KEY, getInventory, {
    meta: { isSaved: true },
    ...options,
  });

export const invalidateInventory = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [MY_INVENTORY_KEY]);

/**
 * The options of a mutation that buys or uses items. It fails with the backend's reason for refusing, or else with
 * `failureText`.
 */
export const changeInventory = <Request>(
  queryClient: QueryClient,
  send: (request: Request) => Promise<InventoryOutcome>,
  failureText: string,
) => ({
  /** Fails when offline instead of pausing, because people can't go back while it waits. */
  networkMode: 'always' as const,
  async mutationFn(request: Request): Promise<InventoryCounts> {
    const { success, inventory, error } = await send(request).catch((failure: unknown) => {
      throw new Error(inWords(failure, failureText));
    });
    if (!success || !inventory) throw new Error(error || failureText);
    return inventory;
  },
  onSuccess: (inventory: InventoryCounts) => void queryClient.setQueryData(MY_INVENTORY_KEY, inventory),
  /** The reply to a repeat holds the inventory of the first time. After a refusal, the cached one may be outdated. */
  onSettled: () => invalidateInventory(queryClient),
});
