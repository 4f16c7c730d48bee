import { act } from '@testing-library/react-native';
import { announceUserGone } from '@/base/session/userGone';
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

describe('a purchase', () => {
  const lost = new ServiceError('deadline-exceeded', 'No answer');
  const failure = 'Unable to purchase item';
  const before = { TOKEN: { count: 50 } };
  const after = { TOKEN: { count: 10 }, POTION: { count: 1 } };
  const bought = { success: true, inventory: after };
  const [BUY, READ] = ['http-postBuyItem', 'http-getInventory'];

  test.each<[string, [name: string, answer: object][], (string | undefined)[]]>([
    ['that is refused', [[BUY, { success: false, error: 'Too dear' }]], ['Too dear']],
    [
      'whose answer is lost',
      [
        [BUY, lost],
        [READ, after],
      ],
      [undefined],
    ],
    [
      'that never arrived',
      [
        [BUY, lost],
        [READ, before],
        [READ, before],
        [BUY, bought],
      ],
      [failure, undefined],
    ],
    [
      'that arrived late',
      [
        [BUY, lost],
        [READ, before],
        [READ, after],
      ],
      [failure, undefined],
    ],
    [
      'lost in a longer cut',
      [
        [BUY, lost],
        [READ, lost],
        [READ, lost],
        [READ, after],
      ],
      [failure, failure, undefined],
    ],
  ])('%s is paid at most once', async (_case, answers, outcomes) => {
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    const { call, queryClient, render } = startData();
    announceUserGone();
    queryClient.setQueryData(MY_INVENTORY_KEY, before);
    for (const [, answer] of answers) {
      if (answer instanceof Error) call.mockRejectedValueOnce(answer);
      else call.mockResolvedValueOnce(answer);
    }
    const { result } = render(usePurchaseItem);
    const request = { id: 'POTION', unitPrice: 40, quantity: 1, currency: 'TOKEN' } as const;
    for (const outcome of outcomes) {
      const buy = () =>
        result.current.mutateAsync(request).then(
          () => undefined,
          ({ message }) => message,
        );
      expect(await act(buy)).toBe(outcome);
    }
    expect(call.mock.calls.map(([name]) => name)).toEqual(answers.map(([name]) => name));
    const isBought = outcomes.at(-1) === undefined;
    expect(queryClient.getQueryData(MY_INVENTORY_KEY)).toEqual(isBought ? after : before);
  });
});
