import { MINUTE } from '@/data/format/milliseconds';
import { Consumable } from '@/data/shop/contract/items';
import type { StoredStudio, StoredXpBoost } from '../records';

/** How long each item works in a studio. */
export const BOOST_DURATIONS: Readonly<Partial<Record<string, number>>> = {
  [Consumable.Flowers]: MINUTE,
  [Consumable.PinkBouquet]: MINUTE,
  [Consumable.YellowBouquet]: MINUTE,
  [Consumable.BlueBouquet]: MINUTE,
  [Consumable.Firework]: 15_000,
  [Consumable.Potion]: 10 * MINUTE,
  [Consumable.FireglowOrb]: 10 * MINUTE,
};

export const getActiveXpBoosts = (
  { xpBoosts = [] }: Pick<StoredStudio, 'xpBoosts'>,
  now: number,
): StoredXpBoost[] => xpBoosts.filter(({ timeExpires }) => timeExpires.getTime() > now);

/** Extra minutes of practice that boosts are worth: the orb's for the audience, all others for the player. */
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
