import type { Instant } from '@/format/dates';

/** A gift that the user can claim. */
export interface Reward {
  /** "daily", "campaign" or another value from the backend. */
  source: string;
  rewardId?: string;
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
