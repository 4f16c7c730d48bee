import { useStudiosTodayStatsQuery } from '@/data/studios/liveNow';
import { useMe } from '@/data/users/MeContext';

/** How many studios are live. */
export function useStudioCounts(): { liveCount: number } {
  const { uid } = useMe().me;
  const { data } = useStudiosTodayStatsQuery({ args: { meUid: uid }, options: { enabled: uid !== '' } });
  return { liveCount: data?.liveCount ?? 0 };
}
