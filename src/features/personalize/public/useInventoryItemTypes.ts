import { useMemo } from 'react';
import { useInventoryQuery } from '@/data/shop/inventory';

/** The types of which the user owns at least one item. Empty until the inventory has loaded. */
export function useInventoryItemTypes(): string[] {
  const { data } = useInventoryQuery();
  return useMemo(
    () => Object.entries(data ?? {}).flatMap(([itemType, item]) => (item && item.count > 0 ? itemType : [])),
    [data],
  );
}
