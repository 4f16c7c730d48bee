import { useMemo } from 'react';
import { Currency } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';

/** The types of which the user owns at least one item. Empty until the inventory has loaded. */
export function useInventoryItemTypes(): string[] {
  const { data } = useInventoryQuery();
  return useMemo(
    () => Object.entries(data ?? {}).flatMap(([itemType, item]) => (item && item.count > 0 ? itemType : [])),
    [data],
  );
}

/** The user's balance, or 0 until the inventory has loaded. */
export const useTokenCount = (): number => useInventoryQuery().data?.[Currency.Token]?.count ?? 0;

const wholeNumber = new Intl.NumberFormat(undefined, { maximumFractionDigits: 0 });

/** Groups the digits as the device's language does. */
export const tokenCountFormatter = (count: number): string => wholeNumber.format(count);
