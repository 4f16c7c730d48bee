import { getPlayStatsKey } from '@/data/cache/practiceKeys';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getPlayStats } from '@/data/functions/getPlayStats';
import type { PlayStats } from '@/data/records/PlayStats';

/** Keyed by the real uid: profiles show other users' figures. */
export const usePlayStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<PlayStats>>) =>
  useVirelQuery(getPlayStatsKey(meUid), () => getPlayStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });
