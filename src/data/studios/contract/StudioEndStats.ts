import type { Instant } from '@/format/dates';

/** The figures of an ended studio as sent: XP is in tenths. Until `isReady` they may still change. */
export interface StudioEndStats {
  isReady?: boolean;
  totalMinutes?: number;
  listenerTotalCount?: number;
  timeEnded?: Instant | null;
  /** For the playing alone: the bonus comes on top. */
  xpCount?: number;
  /** The sum of its three parts. */
  bonusXpCount?: number;
  bonusXpCountFromBoosts?: number;
  bonusXpCountFromDailyProgress?: number;
  bonusXpCountFromListeners?: number;
  boostsReceivedCount?: number;
  rewards?: Record<string, { itemType: string; count: number }>;
}
