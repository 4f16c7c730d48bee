import { type EarnableItem, ITEMS } from './ITEMS';

/** The cheapest room upgrade that the XP has unlocked and the user doesn't own yet. */
export const getEarned = (totalXp: number, ownedIds: readonly string[]): EarnableItem | undefined =>
  ITEMS.find(({ id, xpCount }) => xpCount > 0 && xpCount <= totalXp && !ownedIds.includes(id));
