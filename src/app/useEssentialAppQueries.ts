import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useStudiosCurrentQuery } from '@/data/studios/currentStudios';
import { useStudiosTodayStatsQuery } from '@/data/studios/liveNow';

/** The three queries that the first screens need. Observing them here keeps them in the cache. */
export function useEssentialAppQueries(uid: string) {
  const query = { args: { meUid: uid }, options: { enabled: uid !== '' } };
  const playStatsQuery = usePlayStatsQuery(query);
  const studioCurrentQuery = useStudiosCurrentQuery(query);
  const studioStatsQuery = useStudiosTodayStatsQuery(query);
  return {
    playStatsQuery,
    studioCurrentQuery,
    studioStatsQuery,
    // The current studio isn't saved between runs, so waiting for it would delay every start by a request.
    isLoading: playStatsQuery.isPending || studioStatsQuery.isPending,
  };
}
