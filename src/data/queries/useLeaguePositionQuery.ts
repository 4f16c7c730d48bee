import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getLeaguePosition } from '@/data/functions/getLeaguePosition';

/** The signed-in user's place in the league set, from 1; 0 outside any set. */
export const useLeaguePositionQuery = ({
  args: { meId, setId, rankId },
  options,
}: QueryInput<{ meId: string; setId: string; rankId: string }, VirelQueryOptions<number>>) =>
  useVirelQuery(
    getQueryKey(['leagues', 'leaguePosition'], { userId: 'current-user' }),
    () => getLeaguePosition({ userId: meId, setId, rankId }),
    { meta: { isSaved: true }, ...options },
  );
