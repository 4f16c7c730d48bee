import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useStudiosCurrentQuery } from '@/data/studios/currentStudios';
import { useStudiosTodayStatsQuery } from '@/data/studios/liveNow';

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
    // The current studio is never kept between runs: a restart would wait for the network, its page need not.
    isLoading: playStatsQuery.isPending || studioStatsQuery.isPending,
  };
}
