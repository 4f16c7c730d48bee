import { Consumable } from '@/data/shop/contract/items';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { isBouquet } from '@/features/studio/engine/public/studioBoosts';

export type ViewState =
  | 'timer_default'
  | 'timer_potion_active'
  | 'timer_bouquet_active'
  | 'timer_orb_active'
  | 'consume_potion_sheet'
  | 'consume_boosts_sheet';

export interface RunningBoosts {
  potion: boolean;
  bouquet: boolean;
  orb: boolean;
}

type Boosted = Pick<StudioRecord, 'activeXpBoosts'>;

const COUNTDOWNS: readonly ViewState[] = ['timer_potion_active', 'timer_bouquet_active', 'timer_orb_active'];
export const isCountdown = (view: ViewState): boolean => COUNTDOWNS.includes(view);

export function getRunningBoosts({ activeXpBoosts = [] }: Boosted): RunningBoosts {
  const has = (is: (itemType: string) => boolean) => activeXpBoosts.some(({ itemType }) => is(itemType));
  return {
    potion: has((itemType) => itemType === Consumable.Potion),
    bouquet: has(isBouquet),
    orb: has((itemType) => itemType === Consumable.FireglowOrb),
  };
}

/** Each reply from the backend brings a new array. The key changes only with the boosts themselves. */
export const getBoostsKey = ({ activeXpBoosts = [] }: Boosted): string =>
  activeXpBoosts.map(({ itemType, timeExpires }) => `${itemType} ${timeExpires.getTime()}`).join();

/** The sheet's view while these boosts are running. A countdown takes priority. */
export function getViewAfterBoosts({ potion, bouquet, orb }: RunningBoosts, current: ViewState): ViewState {
  if (potion) return 'timer_potion_active';
  if (bouquet) return 'timer_bouquet_active';
  if (orb) return 'timer_orb_active';
  return isCountdown(current) ? 'timer_default' : current;
}

/** View that "Go back" leads to from choosing a boost. */
export function getViewBeforeChoice({ potion, bouquet, orb }: RunningBoosts): ViewState {
  if (bouquet) return 'timer_bouquet_active';
  if (potion) return 'timer_potion_active';
  return orb ? 'timer_orb_active' : 'timer_default';
}
