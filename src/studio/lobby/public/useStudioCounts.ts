/*
 * Takes the live count from today's studio stats, or 0 while there is no data.
 */
import { useMe } from '@/data/me/MeContext';
import { useStudiosTodayStatsQuery } from '@/data/queries/useStudiosTodayStatsQuery';

/** How many studios are live. */
export function useStudioCounts(): { liveCount: number } {
  const { uid } = useMe().me;
  // An empty uid keeps the query disabled.
  const { data } = useStudiosTodayStatsQuery({ args: { meUid: uid }, options: { enabled: uid !== '' } });
  return { liveCount: data?.liveCount ?? 0 };
}
