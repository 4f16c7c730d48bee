import type { Instant } from '@/format/dates';

/** A studio of the signed-in user that hasn't ended, or of whose end the user doesn't know yet. */
export interface CurrentStudio {
  id: string;
  timeCreated: Instant;
  totalBreakDuration?: number;
  /** Playing time in milliseconds. */
  totalPracticeDuration?: number;
  isEnded?: boolean;
  isNotified?: boolean;
}

/** The studio that a user has open now. */
export interface UserStudio {
  id: string;
  isStarted?: boolean;
  isPrivate?: boolean;
}
