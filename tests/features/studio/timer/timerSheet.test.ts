import { Consumable } from '@/data/shop/contract/items';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { XpBoost } from '@/data/studios/contract/XpBoost';
import { getTimerSheetTexts } from '@/features/studio/timer/getTimerSheetTexts';
import {
  getRunningBoosts,
  getViewAfterBoosts,
  getViewBeforeChoice,
  type ViewState,
} from '@/features/studio/timer/timerSheetViews';

const studioWith = (items: string[], isPerformance = false) =>
  ({
    isPerformance,
    activeXpBoosts: items.map(
      (itemType) => ({ itemType, timeExpires: new Date(Date.now() + 60_000) }) as XpBoost,
    ),
  }) as StudioRecord;

test.each<[string[], ViewState, after: ViewState, back: ViewState]>([
  [[], 'timer_default', 'timer_default', 'timer_default'],
  [[], 'consume_boosts_sheet', 'consume_boosts_sheet', 'timer_default'],
  [[], 'timer_potion_active', 'timer_default', 'timer_default'],
  [['FIREGLOW_ORB'], 'consume_potion_sheet', 'timer_orb_active', 'timer_orb_active'],
  // The countdown prefers the potion, "Go back" the bouquet.
  [['FLOWERS', 'POTION'], 'timer_default', 'timer_potion_active', 'timer_bouquet_active'],
])('with %p active, %s moves to %s, and "Go back" to %s', (items, view, after, back) => {
  const running = getRunningBoosts(studioWith(items));
  expect(getViewAfterBoosts(running, view)).toBe(after);
  expect(getViewBeforeChoice(running)).toBe(back);
});

const texts = (
  view: ViewState,
  studio: StudioRecord,
  more: Partial<Parameters<typeof getTimerSheetTexts>[0]> = {},
) => {
  const { title, primary, secondary, back } = getTimerSheetTexts({
    view,
    studio,
    hasPotion: true,
    hasSelected: true,
    ...more,
  });
  return [title, primary?.text, back ? 'Go back' : secondary && 'Boost studio'];
};

test('each view offers what can be done there', () => {
  const plain = studioWith([]);
  const { Potion } = Consumable;
  expect(texts('timer_default', plain)).toEqual(['Studio timer', 'Take a break', 'Boost studio']);
  expect(texts('timer_default', studioWith([], true))).toEqual(['Studio timer', undefined, 'Boost studio']);
  const both = studioWith(['POTION', 'FIREGLOW_ORB']);
  expect(texts('timer_potion_active', both)).toEqual(['XP boost countdown', 'Take a break', false]);
  expect(texts('consume_potion_sheet', plain)).toEqual([
    'Boost your XP in studio',
    'Use an XP potion',
    'Go back',
  ]);
  expect(texts('consume_potion_sheet', plain, { hasPotion: false })[1]).toBeUndefined();
  expect(texts('consume_boosts_sheet', plain)).toEqual(['Boost your studio', undefined, 'Go back']);
  expect(texts('consume_boosts_sheet', plain, { selected: Potion })).toEqual([
    'Boost your XP',
    'Use a XP potion',
    'Go back',
  ]);
  expect(texts('consume_boosts_sheet', studioWith(['POTION']), { selected: Potion })[1]).toBeUndefined();
});
