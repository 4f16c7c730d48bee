import { BADGE_INFO, BADGE_MAP, getBadge, getBadgeArray } from '@/data/progress/badges';
import { getEarned, getRoomByXp, ITEMS } from '@/data/progress/roomUpgrades';

test.each([
  [0, [], undefined],
  [473, [], undefined],
  [474, [], 'room_01,2'],
  [5000, ['room_01,2'], 'room_01,3'],
  [30_000, ITEMS.map(({ id }) => id), undefined],
])('%i XP with %j unlock the cheapest missing upgrade', (xp, owned, expected) => {
  expect(getEarned(xp, owned)?.id).toBe(expected);
});

test.each([
  ['room_01', 0, 1],
  ['room_02', 5213, 0],
  ['room_02', 5214, 1],
  ['room_05', 20_856, 6],
  ['room_99', 20_856, 0],
])('%s with %i XP is built to step %i', (room, xp, step) => {
  expect(getRoomByXp(xp, room)).toBe(step);
});

test.each([
  ['a day badge wins over a streak badge', 7, 25, 6, 'day25'],
  ['a longer streak than ever', 7, 24, 6, 'streak7'],
  ['a streak reached before', 7, 24, 7, undefined],
  ['between two badges', 8, 24, 7, undefined],
])('%s', (_, streak, days, streakCount, expected) => {
  expect(getBadge(streak, days, { streakCount })?.tag).toBe(expected);
});

test('a profile shows badges from the backend, then those earned by figures, each one once', () => {
  const user = { badgesOwned: [1, 0, 9], onboardListenerState: 5, streakCount: 8 };
  expect(getBadgeArray(user, 12, 0)).toEqual(['newbie', 'streak3', 'social', 'streak7', 'day5', 'day10']);
  expect(getBadgeArray({}, 0, 25)).toEqual(['listen25']);
});

test('badges keep the numbers by which the backend stores them', () => {
  expect(BADGE_MAP).toHaveLength(31);
  expect([0, 8, 9, 18, 19, 25, 26, 30].map((position) => BADGE_MAP[position])).toEqual([
    'newbie',
    'teacher',
    'streak3',
    'streak365',
    'day5',
    'day365',
    'listen25',
    'listen365',
  ]);
  expect(Object.keys(BADGE_INFO)).toHaveLength(28);
});
