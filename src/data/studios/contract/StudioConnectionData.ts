import type { Instant } from '@/format/dates';
import type { StudioEndReason } from './StudioEndReason';
import type { SentXpBoost } from './XpBoost';

/** The studio as every studio action's reply tells it. A field left out clears the app's copy. */
export interface StudioConnectionData {
  id: string;
  /** The backend's clock when it answered: tells two answers apart, and how far off the device's clock is. */
  timeAnswered?: Instant;
  timeCreated: Instant;
  /** Absent while the studio is not on a break. */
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
  /** "healthy" while the studio's pings arrive. */
  pingState?: string;
}
