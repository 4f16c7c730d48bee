import type { QuestActivityMetadata, QuestActivityType } from '@/data/quests/contract/QuestActivity';
import { getActivityFigures, getActivityText } from '@/features/activity/getActivityText';

test.each<[QuestActivityType, QuestActivityMetadata, string | undefined, string]>([
  ['studio-play', { isPrivate: true }, undefined, 'played in a private studio'],
  ['studio-play', { isPerformance: true }, undefined, 'performed in a studio'],
  ['studio-visit', {}, 'Paolo', 'listened to Paolo'],
  ['studio-listen', {}, undefined, 'listened to a studio'],
  ['bouquet-used', { itemType: 'BOUQUET_PINK', count: 3 }, 'Paolo', "used 3 Pink bouquets in Paolo's studio"],
  ['firework-used', { itemType: 'FIREWORK' }, undefined, 'used 1 Firework'],
  ['potion-used', { itemType: 'nobody knows', count: 2 }, 'Paolo', 'used 2 items in their studio'],
])('%s with %j', (type, metadata, player, expected) => {
  expect(getActivityText({ type, metadata }, player)).toBe(expected);
});

test('missing figures are left out', () => {
  const figures = (totalMinutes: number, xp: number, type: QuestActivityType = 'studio-play') =>
    getActivityFigures({ type, metadata: { totalMinutes, xp } });
  expect(figures(25, 1250)).toBe('25 mins • 1,250 XP');
  expect([figures(25, 0), figures(0, 1250), figures(0, 0)]).toEqual(['25 mins', '1,250 XP', '']);
  expect(figures(25, 1250, 'studio-visit')).toBe('');
});
