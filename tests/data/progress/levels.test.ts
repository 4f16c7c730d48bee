import { formatLevel } from '@/data/progress/contract/levels';

test.each([
  [0, 1, 2400, 0],
  [2399, 1, 2400, 2399],
  [2400, 2, 4300, 0],
  [42_699, 5, 28_500, 28_499],
  [432_499, 9, 206_800, 206_799],
  [432_500, 10, 432_500, 432_500],
  [500_000, 10, 500_000, 500_000],
])('%s XP are level %s', (xp, levelCount, levelXpCount, xpCount) => {
  expect(formatLevel(xp)).toEqual({ levelCount, levelXpCount, xpCount });
});
