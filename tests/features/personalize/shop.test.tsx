import { act } from '@testing-library/react-native';
import { announceUserGone } from '@/base/session/userGone';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { type InventoryCounts, StoreItemStatus, StoreItemType } from '@/data/shop/contract/items';
import { MY_INVENTORY_KEY } from '@/data/shop/inventory';
import { spendOnce } from '@/data/shop/spendOnce';
import { usePurchaseItem } from '@/data/shop/storefront';
import { getMostAffordable, getShopGrid } from '@/features/personalize/shop/getShopGrid';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../data/support/startData';
import { dice } from '../studio/engine/dice';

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
  const failure = 'Unable to purchase item';
  const before = { TOKEN: { count: 50 } };
  const after = { TOKEN: { count: 10 }, POTION: { count: 1 } };
  const bought = { success: true, inventory: after };
  const [BUY, READ] = ['http-postBuyItem', 'http-getInventory'];

  test.each<[string, [name: string, answer: object][], (string | undefined)[], readAt?: number]>([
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
      'that fails with a refusal',
      [
        [BUY, new ServiceError('resource-exhausted', 'Too many at once')],
        [READ, before],
        [BUY, bought],
      ],
      ['Too many at once', undefined],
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
    [
      'that another phone has made since the inventory was read',
      [
        [READ, after],
        [BUY, lost],
        [READ, after],
      ],
      [failure],
      0,
    ],
  ])('%s is paid at most once', async (_case, answers, outcomes, updatedAt = Date.now()) => {
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
    const { call, queryClient, render } = startData();
    announceUserGone();
    queryClient.setQueryData(MY_INVENTORY_KEY, before, { updatedAt });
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

test('what is bought and used until it is confirmed is paid and used once, however many answers are lost', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const { call, queryClient } = startData();
  announceUserGone();
  const roll = dice(7);
  const counts: Record<string, number> = { TOKEN: 10_000, POTION: 0 };
  const inventory = () => Object.fromEntries(Object.entries(counts).map(([id, count]) => [id, { count }]));
  const spend = (change: number) => {
    counts.POTION = (counts.POTION ?? 0) + change;
    if (change > 0) counts.TOKEN = (counts.TOKEN ?? 0) - 10 * change;
    return { success: true, inventory: inventory() };
  };
  call.mockImplementation(async (name, request: { quantity: number }) => {
    if (roll(5) === 0) throw new ServiceError('unavailable', 'Lost on the way there');
    const answer = name === 'http-getInventory' ? inventory() : spend(request.quantity);
    if (roll(5) === 0) throw new ServiceError('unavailable', 'Lost on the way back');
    return answer;
  });
  queryClient.setQueryData(MY_INVENTORY_KEY, inventory());

  let wanted = 0;
  let bought = 0;
  for (let run = 0; run < 500; run++) {
    const change = wanted === 0 || roll(2) === 0 ? 1 + roll(3) : -1;
    const insist = (): Promise<InventoryCounts> =>
      spendOnce({
        queryClient,
        itemType: 'POTION',
        change,
        failureText: 'Unable',
        send: () => makeApiCall('http-postStudioConsumeXpBoost', { quantity: change } as never, 'Unable'),
      }).catch(insist);
    queryClient.setQueryData(MY_INVENTORY_KEY, await insist());
    wanted += change;
    if (change > 0) bought += change;
  }
  expect(counts).toEqual({ TOKEN: 10_000 - 10 * bought, POTION: wanted });
});
