import type { Instant } from '@/data/format/Instant';

export interface AppStatus {
  appStatus: {
    /** While a golden hour runs. */
    goldenHourEvent?: { id: string; timeEnded: Instant };
  };
}
