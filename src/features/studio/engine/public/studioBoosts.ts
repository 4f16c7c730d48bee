import { serverNow } from '@/base/serverTime';
import { Consumable } from '@/data/shop/contract/items';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { XpBoost } from '@/data/studios/contract/XpBoost';

/** Whose XP a boost multiplies. */
export const XpBoostType = { Player: 'player', Audience: 'audience' } as const;
export type XpBoostType = (typeof XpBoostType)[keyof typeof XpBoostType];

const BOUQUETS: readonly string[] = [
  Consumable.Flowers,
  Consumable.PinkBouquet,
  Consumable.YellowBouquet,
  Consumable.BlueBouquet,
];

export const isBouquet = (itemType: string): boolean => BOUQUETS.includes(itemType);

export const isForAudience = ({ itemType }: XpBoost): boolean => itemType === Consumable.FireglowOrb;

type Boosted = Pick<StudioRecord, 'activeXpBoosts'>;

export function getStudioActiveXpBoosts(
  { activeXpBoosts = [] }: Boosted,
  type?: XpBoostType,
  now: number = serverNow(),
): XpBoost[] {
  return activeXpBoosts.filter(
    (boost) =>
      boost.timeExpires.getTime() > now &&
      (type === undefined || isForAudience(boost) === (type === XpBoostType.Audience)),
  );
}

/** Milliseconds until the last boost ends. */
export const getStudioBonusDurationFromStats = (studio: Boosted, now: number = serverNow()): number =>
  Math.max(
    0,
    ...getStudioActiveXpBoosts(studio, undefined, now).map(({ timeExpires }) => timeExpires.getTime() - now),
  );

export const getPlayerMultiplier = (studio: Boosted, now: number = serverNow()): number =>
  1 + getStudioActiveXpBoosts(studio, XpBoostType.Player, now).length;
