import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { getLeaguePosition } from './getLeaguePosition';
import { MY_LEAGUE_POSITION_KEY } from './practiceKeys';

/** The signed-in user's place in the league set, from 1; 0 outside any set. */
export const useLeaguePositionQuery = ({
  args: { meId, setId, rankId },
  options,
}: QueryInput<{ meId: string; setId: string; rankId: string }, VirelQueryOptions<number>>) =>
  useVirelQuery(MY_LEAGUE_POSITION_KEY, () => getLeaguePosition({ userId: meId, setId, rankId }), {
    meta: { isSaved: true },
    ...options,
  });
