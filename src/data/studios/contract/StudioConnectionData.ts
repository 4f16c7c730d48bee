import type { Instant } from '@/format/dates';
import type { StudioEndReason } from './studioEnd';
import type { SentXpBoost } from './XpBoost';

/** The state of a studio in the reply to every studio action. A missing field clears the cached one. */
export interface StudioConnectionData {
  id: string;
  /**
   * The backend's clock at the time of the reply. It shows which reply is newer, and how far off the device's
   * clock is.
   */
  timeAnswered?: Instant;
  timeCreated: Instant;
  /** Absent unless the studio is on a break. */
  timeBreaked?: Instant | null;
  isEnded?: boolean;
  isPrivate?: boolean;
  totalPracticeDuration?: number;
  totalBreakDuration?: number;
  endReason?: StudioEndReason;
  listenerCount?: number;
  listenerAvatars?: string[];
  activeXpBoosts?: SentXpBoost[];
  currentQuest?: object;
  goldenHourEventId?: string | null;
  /** "healthy" as long as the studio's pings arrive. */
  pingState?: string;
}
