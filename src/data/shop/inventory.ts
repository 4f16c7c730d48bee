import type { QueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { InventoryCounts } from './contract/items';

export const MY_INVENTORY_KEY = getQueryKey(['users', 'inventory'], { userId: 'current-user' });

export const getInventory = () => makeApiCall('http-getInventory', {}, 'Unable to load inventory');

export const useInventoryQuery = ({ options }: { options?: VirelQueryOptions<InventoryCounts> } = {}) =>
  useVirelQuery(MY_INVENTORY_KEY, getInventory, {
    meta: { isSaved: true },
    ...options,
  });

export const invalidateInventory = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [MY_INVENTORY_KEY]);
