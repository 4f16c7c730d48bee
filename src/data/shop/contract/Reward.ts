import type { Instant } from '@/format/dates';

/** A gift that the user can claim. */
export interface Reward {
  /** "daily", "campaign" or another value from the backend. */
  source: string;
  rewardId?: string;
  /** Known on this device only: the claim was sent. Its answer may have been lost. */
  isSent?: boolean;
  /** Known on this device only: what the user got, until they have seen it. */
  claimed?: ClaimedReward;
}

export interface RewardsList {
  rewards: Reward[];
  dailyRewardAvailableAt?: Instant;
}

export interface ClaimedReward {
  title: string;
  description: string;
  imageUrl: string;
  items: { itemType: string; count: number }[];
}
