import { MY_INVENTORY_KEY } from '@/data/cache/practiceKeys';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getInventory } from '@/data/functions/getInventory';
import type { InventoryCounts } from '@/data/records/InventoryCounts';

export const useInventoryQuery = ({ options }: { options?: VirelQueryOptions<InventoryCounts> } = {}) =>
  useVirelQuery(MY_INVENTORY_KEY, getInventory, {
    meta: { isSaved: true },
    ...options,
  });
