import { Consumable, Currency } from '@/data/shop/contract/items';
import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';
import { MINUTE } from '@/format/durations';
import { makeId } from '../database/DocumentStore';
import { createRandom } from '../random';
import type { Services } from '../Services';
import { addReward, changeInventory } from './inventory';
import { TOKENS_PER_STUDIO } from './xpRules';

interface GoldenHour {
  id: string;
  timeEnded: Date;
}

const PATH = 'app/golden_hour';

const ITEMS = [
  ...[Consumable.Flowers, Consumable.PinkBouquet, Consumable.YellowBouquet, Consumable.BlueBouquet],
  ...[Consumable.Firework, Consumable.Potion],
];

export function getGoldenHour({ clock, store }: Pick<Services, 'clock' | 'store'>): GoldenHour | undefined {
  const event = store.get<GoldenHour>(PATH);
  return event && event.timeEnded.getTime() > clock.now() ? event : undefined;
}

export function setGoldenHour(
  { clock, store }: Pick<Services, 'clock' | 'store'>,
  minutes: number,
): GoldenHour {
  const event = { id: makeId(), timeEnded: new Date(clock.now() + minutes * MINUTE) };
  store.set(PATH, { ...event });
  return event;
}

/**
 * Studios in a golden hour earn twice the tokens and one more item. Their listeners can claim the same extra
 * as a reward.
 */
export function rewardGoldenHours({ events, store }: Services): void {
  const drawItem = (studioId: string, uid: string) => createRandom(`${studioId} ${uid}`).pick(ITEMS);

  events.on('studio completed', ({ studioId, studio: { authorId, goldenHourEventId, rewards } }) => {
    if (!goldenHourEventId) return;
    const itemType = drawItem(studioId, authorId);
    changeInventory(store, authorId, { [Currency.Token]: TOKENS_PER_STUDIO, [itemType]: 1 });
    const tokens = { itemType: Currency.Token, count: 2 * TOKENS_PER_STUDIO };
    const item = { itemType, count: (rewards?.[itemType]?.count ?? 0) + 1 };
    store.update(`studios/${studioId}`, {
      rewards: { ...rewards, [Currency.Token]: tokens, [itemType]: item },
    });
  });

  events.on('visit completed', ({ studioId, studio, uid, minutes, total }) => {
    const isFirstTime = total.minutes - minutes < MinimumStudioDuration;
    if (!studio.goldenHourEventId || total.minutes < MinimumStudioDuration || !isFirstTime) return;
    addReward(store, uid, {
      source: 'golden-hour',
      rewardId: studioId,
      title: "It's Golden Hour!",
      description: 'You listened during this magical time. This is for you.',
      imageUrl: '/design/oka-images/webp/event_golden_hour_hero.webp',
      items: [
        { itemType: Currency.Token, count: TOKENS_PER_STUDIO },
        { itemType: drawItem(studioId, uid), count: 1 },
      ],
    });
  });
}
