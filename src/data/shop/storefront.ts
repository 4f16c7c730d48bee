import { useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { InventoryCounts } from './contract/InventoryCounts';
import type { Storefront } from './contract/Storefront';
import { getInventory, MY_INVENTORY_KEY } from './inventory';

const STOREFRONT_KEY = getQueryKey(['shop', 'storefront']);

const getShopData = (request: object = {}) =>
  makeApiCall('http-getStorefront', request, 'Unable to load shop');

export const useShopDataQuery = (request: object = {}, options?: VirelQueryOptions<Storefront>) =>
  useVirelQuery(STOREFRONT_KEY, () => getShopData(request), options);

export function useInvalidateShopData() {
  const queryClient = useQueryClient();
  return () => invalidateKeys(queryClient, [STOREFRONT_KEY]);
}

type PurchaseRequest = ServerRequest<'http-postBuyItem'>;

const postBuyItem = (request: PurchaseRequest) =>
  makeApiCall('http-postBuyItem', request, 'Unable to purchase item');

const countOf = (inventory: InventoryCounts, itemType: string) => inventory[itemType]?.count ?? 0;

/** Never retried: a purchase without a reply may have succeeded. The inventory shows whether it has. */
export function usePurchaseItem() {
  const queryClient = useQueryClient();
  return useMutation<InventoryCounts, Error, PurchaseRequest>({
    mutationKey: MY_INVENTORY_KEY,
    mutationFn: async (request) => {
      const before = queryClient.getQueryData<InventoryCounts>(MY_INVENTORY_KEY);
      try {
        const answer = await postBuyItem(request);
        if (answer.success) return answer.inventory;
        throw new Refusal(answer.error || 'Unable to purchase item');
      } catch (failure) {
        if (failure instanceof Refusal || !before) throw failure;
        const now = await getInventory().catch(() => before);
        if (countOf(now, request.id) > countOf(before, request.id)) return now;
        throw failure;
      }
    },
    onSuccess: (inventory) => void queryClient.setQueryData(MY_INVENTORY_KEY, inventory),
  });
}

class Refusal extends Error {}
