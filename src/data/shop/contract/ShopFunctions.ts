import type { Currency, InventoryCounts } from './items';
import type { ClaimedReward, RewardsList } from './Reward';
import type { Storefront } from './Storefront';

/** The inventory after a purchase or use, or a refusal with a text for the user. */
export type InventoryOutcome =
  | { success: true; inventory: InventoryCounts; error?: undefined }
  | { success: false; inventory?: InventoryCounts; error?: string };

export interface ShopFunctions {
  'http-getRewards': { request: object; reply: RewardsList };
  /** Adds the reward's items to the inventory. Each reward can be claimed once. */
  'http-postClaimReward': {
    request: { source: string; rewardId?: string; requestId?: string };
    reply: { reward: ClaimedReward };
  };
  'http-getInventory': { request: object; reply: InventoryCounts };
  'http-getStorefront': { request: object; reply: Storefront };
  /** Refused if `unitPrice`, which the user has seen, is no longer the price. An outfit can be bought once. */
  'http-postBuyItem': {
    request: { id: string; unitPrice: number; quantity: number; currency: Currency; requestId?: string };
    reply: InventoryOutcome;
  };
}
