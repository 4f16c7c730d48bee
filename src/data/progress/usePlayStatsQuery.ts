import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { PlayStats } from '@/data/progress/contract/PlayStats';
import { getPlayStats } from './getPlayStats';
import { getPlayStatsKey } from './practiceKeys';

/** Keyed by the real uid: profiles show other users' figures. */
export const usePlayStatsQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<PlayStats>>) =>
  useVirelQuery(getPlayStatsKey(meUid), () => getPlayStats(meUid), {
    meta: { isSaved: true },
    ...options,
  });
