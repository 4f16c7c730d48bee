import type { Instant } from '@/data/format/Instant';

/** A studio of the signed-in user that has not ended. */
export interface CurrentStudio {
  id: string;
  timeCreated: Instant;
  totalBreakDuration?: number;
  isEnded?: boolean;
  isNotified?: boolean;
}
