import { getListenStatsKey } from '@/data/cache/practiceKeys';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getListenStats } from '@/data/functions/getListenStats';
import type { ListenStats } from '@/data/records/ListenStats';

export const useListenStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<ListenStats>>) =>
  useVirelQuery(getListenStatsKey(meUid), () => getListenStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });
