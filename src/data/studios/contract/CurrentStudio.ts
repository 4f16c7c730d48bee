import type { Instant } from '@/format/dates';

/** A studio of the signed-in user that has not ended, or of whose end the user doesn't know yet. */
export interface CurrentStudio {
  id: string;
  timeCreated: Instant;
  totalBreakDuration?: number;
  /** Milliseconds of playing. */
  totalPracticeDuration?: number;
  isEnded?: boolean;
  isNotified?: boolean;
}

/** The studio that somebody has open now. */
export interface UserStudio {
  id: string;
  isStarted?: boolean;
  isPrivate?: boolean;
}
