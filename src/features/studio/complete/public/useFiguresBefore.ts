import { useQuery } from '@tanstack/react-query';
import { cacheForSession } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useMe } from '@/data/users/MeContext';

/**
 * The user's XP, longest streak and days of practice from before the studio, noted when its page opens. The user's
 * record may include the studio before the results show, if the backend has ended it. The studio would then be counted
 * twice, or hide a new badge.
 */
export function useFiguresBefore(studioId: string) {
  const { xpCount, streakCount, totalDayCount } = useMe().me;
  const note = () => ({ xpCount, streakCount, totalDayCount });
  const queryKey = getQueryKey(['studios', 'figuresBefore'], { studioId });
  return useQuery({ ...cacheForSession, queryKey, queryFn: note, initialData: note, enabled: false }).data;
}
