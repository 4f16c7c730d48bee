import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { MY_INVENTORY_KEY } from '@/data/progress/practiceKeys';
import type { InventoryCounts } from '@/data/shop/contract/InventoryCounts';
import { getInventory } from './getInventory';

export const useInventoryQuery = ({ options }: { options?: VirelQueryOptions<InventoryCounts> } = {}) =>
  useVirelQuery(MY_INVENTORY_KEY, getInventory, {
    meta: { isSaved: true },
    ...options,
  });
