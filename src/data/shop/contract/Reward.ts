import type { Instant } from '@/format/dates';

/** A present that waits for the user. */
export interface Reward {
  /** "daily", "campaign" or another word of the backend. */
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
