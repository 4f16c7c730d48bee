import { handleError } from '@/base/handleError';
import { serverNow } from '@/base/serverTime';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ListenStats, PlayStats, YearSummary } from '@/data/progress/contract/practiceStats';
import { countDaysInWeekOf } from '@/data/progress/practiceLog';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getWeekForUser, type TimeOwner, toPresentClock } from '@/format/timeZones';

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

type Player = TimeOwner & { uid: string };

/** The backend counts the present week. A studio over midnight may have begun in the one before. */
async function getPlayStatsAfterStudio(me: Player, studio: StudioRecord | undefined): Promise<PlayStats> {
  const playStats = await getPlayStats(me.uid);
  const getWeek = (instant: number) => getWeekForUser(instant, toPresentClock(me));
  if (!studio || getWeek(studio.timeCreated.getTime()) === getWeek(serverNow())) return playStats;
  const weekCount = await countDaysInWeekOf(studio, me).catch((error: unknown) => {
    handleError(error);
    return undefined;
  });
  return { ...playStats, weekCount };
}

/**
 * The player's figures as a studio has left them, with `weekCount` for the week in which it began. Enable it once the
 * studio's own figures are final.
 */
export const usePlayStatsAfterStudioQuery = ({
  args: { me, studioId, studio },
  options,
}: QueryInput<
  { me: Player; studioId: string; studio: StudioRecord | undefined },
  VirelQueryOptions<PlayStats>
>) =>
  useVirelQuery(
    getQueryKey(['studios', 'playStatsAfter'], { studioId }),
    () => getPlayStatsAfterStudio(me, studio),
    {
      ...cacheForSession,
      // Each result page mounts this query. If a page repeated a failed read, it would hide its results meanwhile.
      retryOnMount: false,
      ...options,
    },
  );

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
