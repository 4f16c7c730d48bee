import { Currency } from '@/data/shop/contract/items';
import { useInventoryQuery } from '@/data/shop/inventory';

const wholeNumber = new Intl.NumberFormat(undefined, { maximumFractionDigits: 0 });

/** An amount of tokens as the device's own language groups it. */
export const tokenCountFormatter = (count: number): string => wholeNumber.format(count);

/** The user's balance; 0 while it isn't known. */
export const useTokenCount = (): number => useInventoryQuery().data?.[Currency.Token]?.count ?? 0;
