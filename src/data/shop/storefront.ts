import { useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { Storefront } from '@/data/shop/contract/Storefront';
import { changeInventory } from './inventory';

const STOREFRONT_KEY = getQueryKey(['shop', 'storefront']);

const getShopData = (request: object = {}) =>
  makeApiCall('http-getStorefront', request, 'Unable to load shop');

export const useShopDataQuery = (request: object = {}, options?: VirelQueryOptions<Storefront>) =>
  useVirelQuery(STOREFRONT_KEY, () => getShopData(request), options);

export function useInvalidateShopData() {
  const queryClient = useQueryClient();
  return () => invalidateKeys(queryClient, [STOREFRONT_KEY]);
}

export function usePurchaseItem() {
  const invalidateShop = useInvalidateShopData();
  return useMutation({
    ...changeInventory(useQueryClient(), buyItem, 'Unable to purchase item'),
    // The price may have changed since the shop was loaded.
    onError: invalidateShop,
  });
}

const buyItem = (request: ServerRequest<'http-postBuyItem'>) =>
  makeApiCall('http-postBuyItem', request, 'Unable to purchase item');
