/*
 * Caches the result of getStudiosLive under one fixed key and marks the entry as saved. The
 * options are spread last, so a meta from the caller replaces this one whole instead of being
 * merged with it.
 */
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getStudiosLive } from '@/data/studios/getStudiosLive';

export type StudiosTodayStats = Awaited<ReturnType<typeof getStudiosLive>>;

/** The live counts, one entry for the whole app. */
export const useStudiosTodayStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<StudiosTodayStats>>) =>
  useVirelQuery(getQueryKey(['studios', 'studioTodayStats']), () => getStudiosLive(meUid), {
    meta: { isSaved: true },
    ...options,
  });
