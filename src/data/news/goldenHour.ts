import type { QueryClient } from '@tanstack/react-query';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { AppStatus } from '@/data/news/contract/AppStatus';
import { getCachedAppStatus, useAppStatusQuery } from './appStatus';

interface GoldenHour {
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

/** The event's id as last polled, for places that only note it. */
export const getCachedGoldenHourId = (queryClient: QueryClient): string | undefined =>
  getCachedAppStatus(queryClient)?.appStatus.goldenHourEvent?.id;
