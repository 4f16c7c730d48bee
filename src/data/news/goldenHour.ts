import type { QueryClient } from '@tanstack/react-query';
import { serverNow } from '@/base/serverTime';
import { useHasPassed } from '@/base/useHasPassed';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { toDate } from '@/format/dates';
import { getCachedAppStatus, useAppStatusQuery } from './appStatus';
import type { AppStatus } from './contract/NewsFunctions';

interface GoldenHour {
  isGoldenHour: boolean;
  goldenHourEventId?: string;
  goldenHourEndTime?: Date;
  isLoading: boolean;
}

/** The golden hour that is running now, if any. It ends on time, not with the next poll. */
export function useGoldenHourQuery(options?: VirelQueryOptions<AppStatus>): GoldenHour {
  const { data, isPending } = useAppStatusQuery(options);
  const known = data?.appStatus.goldenHourEvent;
  const event = useHasPassed(known?.timeEnded) ? undefined : known;
  return {
    isGoldenHour: Boolean(event),
    goldenHourEventId: event?.id,
    goldenHourEndTime: event && new Date(event.timeEnded),
    isLoading: isPending,
  };
}

/** The id of the running golden hour, for code that only records it. */
export function getCachedGoldenHourId(queryClient: QueryClient): string | undefined {
  const event = getCachedAppStatus(queryClient)?.appStatus.goldenHourEvent;
  const end = toDate(event?.timeEnded)?.getTime() ?? 0;
  return serverNow() < end ? event?.id : undefined;
}
