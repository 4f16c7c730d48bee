import { act } from '@testing-library/react-native';
import { announceUserGone } from '@/base/session/userGone';
import { Currency, StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import { MY_INVENTORY_KEY, useInventoryQuery } from '@/data/shop/inventory';
import { usePurchaseItem } from '@/data/shop/storefront';
import { getMostAffordable, getShopGrid } from '@/features/personalize/shop/getShopGrid';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../data/support/startData';

const item = (id: string, amount: number, more: object = {}) => ({
  id,
  title: id,
  description: '',
  imageUrl: '',
  price: { amount },
  timeCreated: amount,
  type: StoreItemType.OUTFIT,
  status: StoreItemStatus.AVAILABLE,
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

describe('a purchase', () => {
  const lost = new ServiceError('deadline-exceeded', 'No answer');
  const bought = { success: true, inventory: { TOKEN: { count: 10 } } };
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each<[string, answers: object[], outcome: string]>([
    ['that is refused', [{ success: false, error: 'Too dear' }], 'Too dear'],
    [
      'that fails with a refusal',
      [new ServiceError('resource-exhausted', 'Too many at once')],
      'Too many at once',
    ],
    ['whose first answer is lost', [lost, bought], 'bought'],
    ['without an answer', Array(4).fill(lost), 'Unable to purchase item'],
  ])('%s says so, and shows the tokens that are left now', async (_case, answers, outcome) => {
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    const { call, queryClient, render } = startData();
    announceUserGone();
    queryClient.setQueryData(MY_INVENTORY_KEY, { TOKEN: { count: 50 } });
    call.mockImplementation(async (name) => {
      // Another phone has spent some, too.
      if (name === 'http-getInventory') return { TOKEN: { count: 7 } };
      const answer = answers.shift();
      if (answer instanceof Error) throw answer;
      return answer;
    });
    const options = { staleTime: Number.POSITIVE_INFINITY };
    const { result } = render(() => ({ buy: usePurchaseItem(), inventory: useInventoryQuery({ options }) }));
    const buying = result.current.buy
      .mutateAsync({ id: 'POTION', unitPrice: 40, quantity: 1, currency: Currency.Token })
      .then(
        () => 'bought',
        ({ message }) => message,
      );
    await act(() => jest.advanceTimersByTimeAsync(8000));
    expect(await buying).toBe(outcome);
    expect(answers).toEqual([]);
    expect(result.current.inventory.data).toEqual({ TOKEN: { count: 7 } });
  });
});
