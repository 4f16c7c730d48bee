import { useMemo } from 'react';
import { useInventoryQuery } from '@/data/shop/inventory';

/** What the user owns at least one of; empty while that isn't known. */
export function useInventoryItemTypes(): string[] {
  const { data } = useInventoryQuery();
  return useMemo(
    () => Object.entries(data ?? {}).flatMap(([itemType, item]) => (item && item.count > 0 ? itemType : [])),
    [data],
  );
}
