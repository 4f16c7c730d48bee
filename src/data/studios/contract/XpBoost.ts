import type { Consumable } from '@/data/shop/contract/items';
import type { Instant } from '@/format/dates';

/** An item used in a studio, for as long as it raises the XP. */
export interface XpBoost {
  itemType: Consumable;
  /** What one unit of the item adds. */
  boostFactor: number;
  quantity: number;
  /** Who used it. */
  userId: string;
  timeCreated: Date;
  timeExpires: Date;
}

/** A boost as replies and channels carry it. */
export type SentXpBoost = Omit<XpBoost, 'timeCreated' | 'timeExpires'> & {
  timeCreated: Instant;
  timeExpires: Instant;
};

export const toXpBoost = (sent: SentXpBoost): XpBoost => ({
  ...sent,
  timeCreated: new Date(sent.timeCreated),
  timeExpires: new Date(sent.timeExpires),
});
