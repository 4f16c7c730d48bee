import { Currency } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';

const wholeNumber = new Intl.NumberFormat(undefined, { maximumFractionDigits: 0 });

/** Groups the digits as the device's language does. */
export const tokenCountFormatter = (count: number): string => wholeNumber.format(count);

/** The user's balance, or 0 until the inventory has loaded. */
export const useTokenCount = (): number => useInventoryQuery().data?.[Currency.Token]?.count ?? 0;
