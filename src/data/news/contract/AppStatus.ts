import type { Instant } from '@/format/dates';

export interface AppStatus {
  appStatus: {
    /** Only present during a golden hour. */
    goldenHourEvent?: { id: string; timeEnded: Instant };
  };
}
