import { useStudiosTodayStatsQuery } from '@/data/studios/liveNow';
import { useMe } from '@/data/users/MeContext';

export function useStudioCounts(): { liveCount: number } {
  const { uid } = useMe().me;
  const { data } = useStudiosTodayStatsQuery({ args: { meUid: uid }, options: { enabled: uid !== '' } });
  return { liveCount: data?.liveCount ?? 0 };
}
