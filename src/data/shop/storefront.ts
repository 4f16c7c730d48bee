import { useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { Storefront } from '@/data/shop/contract/Storefront';
import type { InventoryCounts } from './contract/items';
import { MY_INVENTORY_KEY } from './inventory';
import { spendOnce } from './spendOnce';

const STOREFRONT_KEY = getQueryKey(['shop', 'storefront']);

const getShopData = (request: object = {}) =>
  makeApiCall('http-getStorefront', request, 'Unable to load shop');

export const useShopDataQuery = (request: object = {}, options?: VirelQueryOptions<Storefront>) =>
  useVirelQuery(STOREFRONT_KEY, () => getShopData(request), options);

export function useInvalidateShopData() {
  const queryClient = useQueryClient();
  return () => invalidateKeys(queryClient, [STOREFRONT_KEY]);
}

const FAILURE = 'Unable to purchase item';

export function usePurchaseItem() {
  const queryClient = useQueryClient();
  return useMutation<InventoryCounts, Error, ServerRequest<'http-postBuyItem'>>({
    mutationKey: MY_INVENTORY_KEY,
    mutationFn: (request) =>
      spendOnce({
        queryClient,
        itemType: request.id,
        change: request.quantity,
        send: () => makeApiCall('http-postBuyItem', request, FAILURE),
        failureText: FAILURE,
      }),
    onSuccess: (inventory) => void queryClient.setQueryData(MY_INVENTORY_KEY, inventory),
  });
}
