import { usePlayStatsQuery } from '@/data/queries/usePlayStatsQuery';
import { useStudiosCurrentQuery } from '@/data/queries/useStudiosCurrentQuery';
import { useStudiosTodayStatsQuery } from '@/data/queries/useStudiosTodayStatsQuery';

/** The three queries that the first screens count on; they stay observed for the whole run. */
export function useEssentialAppQueries(uid: string) {
  const query = { args: { meUid: uid }, options: { enabled: uid !== '' } };
  const playStatsQuery = usePlayStatsQuery(query);
  const studioCurrentQuery = useStudiosCurrentQuery(query);
  const studioStatsQuery = useStudiosTodayStatsQuery(query);
  return {
    playStatsQuery,
    studioCurrentQuery,
    studioStatsQuery,
    isLoading: playStatsQuery.isPending || studioCurrentQuery.isPending || studioStatsQuery.isPending,
  };
}
