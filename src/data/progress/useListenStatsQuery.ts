import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { ListenStats } from '@/data/progress/contract/ListenStats';
import { getListenStats } from './getListenStats';
import { getListenStatsKey } from './practiceKeys';

export const useListenStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<ListenStats>>) =>
  useVirelQuery(getListenStatsKey(meUid), () => getListenStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });
