/*
 * Reduces the app status query to the event it may contain, in the form that components need.
 */
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { AppStatus } from '@/data/records/AppStatus';
import { useAppStatusQuery } from './useAppStatusQuery';

export interface GoldenHour {
  /**
   * Tells only that an event is present; the end time isn't compared with the clock. Also false
   * while `isLoading`.
   */
  isGoldenHour: boolean;
  goldenHourEventId?: string;
  goldenHourEndTime?: Date;
  isLoading: boolean;
}

/** The special event of the moment, if there is one. */
export function useGoldenHourQuery(options?: VirelQueryOptions<AppStatus>): GoldenHour {
  const { data, isPending } = useAppStatusQuery(options);
  const event = data?.appStatus.goldenHourEvent;
  return {
    isGoldenHour: Boolean(event),
    goldenHourEventId: event?.id,
    goldenHourEndTime: event && new Date(event.timeEnded),
    isLoading: isPending,
  };
}
