import type { QueryClient } from '@tanstack/react-query';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getCachedAppStatus, useAppStatusQuery } from './appStatus';
import type { AppStatus } from './contract/NewsFunctions';

interface GoldenHour {
  isGoldenHour: boolean;
  goldenHourEventId?: string;
  goldenHourEndTime?: Date;
  isLoading: boolean;
}

/** The golden hour that is running now, if any. */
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

/** The id from the last poll, for code that only records it. */
export const getCachedGoldenHourId = (queryClient: QueryClient): string | undefined =>
  getCachedAppStatus(queryClient)?.appStatus.goldenHourEvent?.id;
