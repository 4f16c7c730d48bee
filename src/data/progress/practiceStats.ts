import { cacheForSession } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ListenStats, PlayStats, YearSummary } from '@/data/progress/contract/practiceStats';

export const getPlayStatsKey = (userId: string) => getQueryKey(['studios', 'playStats'], { userId });
export const getListenStatsKey = (userId: string) => getQueryKey(['studios', 'listenStats'], { userId });

export const getPlayStats = (userId: string) =>
  makeApiCall('http-getPlayStats', { userId }, 'Unable to load play stats');

/** The key contains the real uid, since profiles show the figures of other users. */
export const usePlayStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<PlayStats>>) =>
  useVirelQuery(getPlayStatsKey(meUid), () => getPlayStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });

/** The player's figures as a studio has left them. Enable it once the studio's own figures are final. */
export const usePlayStatsAfterStudioQuery = ({
  args: { meUid, studioId },
  options,
}: QueryInput<{ meUid: string; studioId: string }, VirelQueryOptions<PlayStats>>) =>
  useVirelQuery(getQueryKey(['studios', 'playStatsAfter'], { studioId }), () => getPlayStats(meUid), {
    ...cacheForSession,
    // Each result page mounts this query. If a page repeated a failed read, it would hide its results meanwhile.
    retryOnMount: false,
    ...options,
  });

export const getListenStats = (userId: string) =>
  makeApiCall('http-getListenStats', { userId }, 'Unable to load listen stats');

export const useListenStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<ListenStats>>) =>
  useVirelQuery(getListenStatsKey(meUid), () => getListenStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });

export const getYearSummary = (userId: string) =>
  makeApiCall('http-getYearSummary', { userId }, 'Unable to load summary');

export const useYearSummaryQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<YearSummary>>) =>
  useVirelQuery(
    getQueryKey(['studios', 'yearSummary'], { userId: 'current-user' }),
    () => getYearSummary(meUid),
    options,
  );
