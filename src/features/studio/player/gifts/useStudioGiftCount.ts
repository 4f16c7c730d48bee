import type { Consumable } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';

export const useStudioGiftCount = (itemType: Consumable): number =>
  useInventoryQuery().data?.[itemType]?.count ?? 0;
