import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getInventory } from '@/data/functions/getInventory';
import type { InventoryCounts } from '@/data/records/InventoryCounts';

export const useInventoryQuery = ({ options }: { options?: VirelQueryOptions<InventoryCounts> } = {}) =>
  useVirelQuery(getQueryKey(['users', 'inventory'], { userId: 'current-user' }), getInventory, {
    meta: { isSaved: true },
    ...options,
  });
