import type { Instant } from '@/format/dates';

export interface AppStatus {
  appStatus: {
    /** While a golden hour runs. */
    goldenHourEvent?: { id: string; timeEnded: Instant };
  };
}
