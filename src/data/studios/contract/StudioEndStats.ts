import type { Instant } from '@/format/dates';

/** The figures of an ended studio, with XP in tenths. They may change until `isReady` is true. */
export interface StudioEndStats {
  isReady?: boolean;
  totalMinutes?: number;
  listenerTotalCount?: number;
  timeEnded?: Instant | null;
  /** XP for playing, without the bonus. */
  xpCount?: number;
  /** The sum of the three parts below. */
  bonusXpCount?: number;
  bonusXpCountFromBoosts?: number;
  bonusXpCountFromDailyProgress?: number;
  bonusXpCountFromListeners?: number;
  boostsReceivedCount?: number;
  rewards?: Record<string, { itemType: string; count: number }>;
}
