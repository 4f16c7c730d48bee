import type { XpBoost } from '@/data/studios/contract/XpBoost';
import { getBoostVideo } from '@/features/studio/player/boosts/getBoostVideo';
import { getMultiplier, groupBoosts } from '@/features/studio/player/boosts/groupBoosts';
import { VID_STUDIO } from '@/theme/videos';

const boost = (itemType: string, userId = 'ada', quantity = 1, boostFactor = 1) =>
  ({ itemType, userId, quantity, boostFactor }) as XpBoost;

test.each<[string[], string | undefined]>([
  [['POTION', 'BOUQUET_BLUE', 'FIREGLOW_ORB', 'FIREWORK'], VID_STUDIO.StudioBackgroundFirework01],
  [['BOUQUET_YELLOW', 'BOUQUET_BLUE', 'POTION', 'FIREGLOW_ORB'], VID_STUDIO.StudioBackgroundBouquetBlue],
  [['BOUQUET_BLUE', 'BOUQUET_YELLOW'], VID_STUDIO.StudioBackgroundBouquetYellow],
  [['BOUQUET_BLUE', 'FLOWERS'], VID_STUDIO.StudioBackgroundBouquet],
  [['POTION', 'FIREGLOW_ORB'], VID_STUDIO.StudioBackgroundFireglowOrb],
  [['POTION'], VID_STUDIO.StudioBackgroundPotion],
  [[], undefined],
])('of %p the most valuable one shows its video', (items, uri) => {
  expect(getBoostVideo(items.map((item) => boost(item)))?.uri).toBe(uri);
});

test('the boosts are summed by title and giver, without those for the audience', () => {
  const boosts = [
    boost('POTION', 'player'),
    boost('BOUQUET_PINK', 'ada', 2),
    boost('FIREGLOW_ORB', 'player'),
    boost('BOUQUET_PINK', 'ben'),
    boost('BOUQUET_PINK', 'ada'),
  ];
  expect(groupBoosts(boosts).map(({ title, givers }) => [title, givers])).toEqual([
    [
      'Pink bouquet',
      [
        { uid: 'ada', count: 3 },
        { uid: 'ben', count: 1 },
      ],
    ],
    ['XP potion', [{ uid: 'player', count: 1 }]],
  ]);
  expect(groupBoosts([boost('FIREGLOW_ORB')])).toEqual([]);
});

test('the multiplier has no rounding errors', () => {
  expect(getMultiplier([])).toBe(1);
  expect(getMultiplier([boost('FIREGLOW_ORB')])).toBe(1);
  expect(getMultiplier([boost('POTION'), boost('FLOWERS', 'ada', 3, 0.1)])).toBe(2.3);
});
