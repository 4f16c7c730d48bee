import { Consumable } from '@/data/shop/contract/items';
import { MINUTE } from '@/format/durations';
import type { StoredStudio, StoredXpBoost } from '../records';

const BOUQUET = { duration: MINUTE, boostFactor: 1 };
const LONG = { duration: 10 * MINUTE, boostFactor: 1 };

/** How long each item works in a studio, and how much extra XP one of them brings: a factor of 1 doubles it. */
export const ITEM_BOOSTS: ReadonlyMap<string, { duration: number; boostFactor: number }> = new Map([
  [Consumable.Flowers, BOUQUET],
  [Consumable.PinkBouquet, BOUQUET],
  [Consumable.YellowBouquet, BOUQUET],
  [Consumable.BlueBouquet, BOUQUET],
  // A firework is short, so it has to be strong to be worth more than a bouquet.
  [Consumable.Firework, { duration: 15_000, boostFactor: 10 }],
  [Consumable.Potion, LONG],
  [Consumable.FireglowOrb, LONG],
]);

export const getActiveXpBoosts = (
  { xpBoosts = [] }: Pick<StoredStudio, 'xpBoosts'>,
  now: number,
): StoredXpBoost[] => xpBoosts.filter(({ timeExpires }) => timeExpires.getTime() > now);

/** The extra minutes that boosts are worth. Orbs count for the audience, and all other items for the player. */
export function getBoostedMinutes(
  { xpBoosts = [], breaks = [], timeBreaked, timeEnded }: StoredStudio,
  raised: 'player' | 'audience',
  now: number,
  from = 0,
): number {
  const end = Math.min(now, ...[timeBreaked, timeEnded].map((time) => time?.getTime() ?? now));
  const getBreaksWithin = (start: number, stop: number) =>
    breaks
      .map((rest) => Math.min(rest.timeEnded.getTime(), stop) - Math.max(rest.timeStarted.getTime(), start))
      .reduce((sum, duration) => sum + Math.max(0, duration), 0);
  return xpBoosts
    .filter(({ itemType }) => (itemType === Consumable.FireglowOrb) === (raised === 'audience'))
    .reduce((sum, { timeCreated, timeExpires, boostFactor, quantity }) => {
      const [start, stop] = [Math.max(timeCreated.getTime(), from), Math.min(timeExpires.getTime(), end)];
      const duration = Math.max(0, stop - start - getBreaksWithin(start, stop));
      return sum + (duration / MINUTE) * boostFactor * quantity;
    }, 0);
}
