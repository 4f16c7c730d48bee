import { getBadge } from '@/progress/public/getBadge';
import { getEarned } from '@/progress/public/getEarned';
import { ITEMS } from '@/progress/public/ITEMS';

test.each([
  [0, [], undefined],
  [473, [], undefined],
  [474, [], 'room_01,2'],
  [5000, ['room_01,2'], 'room_01,3'],
  [30_000, ITEMS.map(({ id }) => id), undefined],
])('%i XP with %j unlock the cheapest upgrade that is missing', (xp, owned, expected) => {
  expect(getEarned(xp, owned)?.id).toBe(expected);
});

test.each([
  ['a day badge wins over a streak badge', 7, 25, 6, 'day25'],
  ['a longer streak than ever', 7, 24, 6, 'streak7'],
  ['a streak reached before', 7, 24, 7, undefined],
  ['between two badges', 8, 24, 7, undefined],
])('%s', (_, streak, days, streakCount, expected) => {
  expect(getBadge(streak, days, { streakCount })?.tag).toBe(expected);
});
