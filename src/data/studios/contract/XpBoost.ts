import type { Consumable } from '@/data/shop/contract/items';
import type { Instant } from '@/format/dates';

/** An item that increases the XP in a studio for a limited time. */
export interface XpBoost {
  itemType: Consumable;
  /** What one unit of the item adds. */
  boostFactor: number;
  quantity: number;
  /** Who used the item. */
  userId: string;
  timeCreated: Date;
  timeExpires: Date;
}

/** A boost as sent in replies and on channels. */
export type SentXpBoost = Omit<XpBoost, 'timeCreated' | 'timeExpires'> & {
  timeCreated: Instant;
  timeExpires: Instant;
};

export const toXpBoost = (sent: SentXpBoost): XpBoost => ({
  ...sent,
  timeCreated: new Date(sent.timeCreated),
  timeExpires: new Date(sent.timeExpires),
});
