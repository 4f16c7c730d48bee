import { act } from '@testing-library/react-native';
import { StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import { MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { usePurchaseItem } from '@/data/shop/storefront';
import { getMostAffordable, getShopGrid } from '@/features/personalize/shop/getShopGrid';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../data/support/startData';

const item = (id: string, amount: number, more: object = {}) => ({
  ...{ id, title: id, description: '', imageUrl: '', price: { amount }, timeCreated: amount },
  ...{ type: StoreItemType.OUTFIT, status: StoreItemStatus.AVAILABLE },
  ...more,
});

test('items for sale come first, then owned ones, then upcoming ones, each group sorted', () => {
  const items = [
    item('soon', 1, { status: StoreItemStatus.UPCOMING }),
    item('owned-soon', 2, { status: StoreItemStatus.UPCOMING }),
    item('owned', 3),
    item('dear', 9, { isFeatured: true }),
    item('old', 4, { status: StoreItemStatus.DEPRECATED }),
    item('room', 5, { type: StoreItemType.ROOM }),
  ];
  const owned = ['owned', 'owned-soon', 'room'];
  const order = (options: Partial<Parameters<typeof getShopGrid>[1]>) =>
    getShopGrid(items, { sort: 'default', owned, isFeatured: false, ...options }).map(({ id }) => id);
  expect(order({})).toEqual(['dear', 'old', 'room', 'owned-soon', 'owned', 'soon']);
  expect(order({ sort: 'Price: high to low' })).toEqual([
    'dear',
    'room',
    'old',
    'owned',
    'owned-soon',
    'soon',
  ]);
  expect(order({ isFeatured: true })).toEqual(['dear']);
  expect([getMostAffordable(250, 100), getMostAffordable(10_000, 1), getMostAffordable(5, 0)]).toEqual([
    2, 99, 99,
  ]);
});

test('a purchase is sent once, and one without an answer counts if the item has arrived', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const { call, queryClient, render } = startData();
  const { result } = render(usePurchaseItem);
  const request = { id: 'POTION', unitPrice: 40, quantity: 1, currency: 'TOKEN' } as const;
  /** Resolves to the message of the failure, if there is one. */
  const buy = async () => {
    let text: string | undefined;
    await act(async () => {
      await result.current.mutateAsync(request).catch(({ message }) => {
        text = message;
      });
    });
    return text;
  };
  const lost = new ServiceError('deadline-exceeded', 'No answer');
  queryClient.setQueryData(MY_INVENTORY_KEY, { TOKEN: { count: 50 } });

  call.mockResolvedValueOnce({ success: false });
  await expect(buy()).resolves.toBe('Unable to purchase item');
  expect(call).toHaveBeenCalledTimes(1);

  call.mockRejectedValueOnce(lost).mockResolvedValueOnce({ TOKEN: { count: 50 } });
  await expect(buy()).resolves.toBe('No answer');

  const bought = { TOKEN: { count: 10 }, POTION: { count: 1 } };
  call.mockRejectedValueOnce(lost).mockResolvedValueOnce(bought);
  await expect(buy()).resolves.toBeUndefined();
  expect(queryClient.getQueryData(MY_INVENTORY_KEY)).toEqual(bought);
});
