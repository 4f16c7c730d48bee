import { cacheForSession } from '@/data/cache/cachePolicies';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import { getFollowStats } from './getFollowStats';
import { getFollowStatsKey } from './getFollowStatsKey';

/** How the signed-in user and another one stand to each other; the own follows and blocks keep it up to date. */
export const useFollowStatsQuery = ({
  args: { userId },
  options,
}: QueryInput<{ userId: string }, VirelQueryOptions<FollowStats>>) =>
  useVirelQuery(getFollowStatsKey(userId), () => getFollowStats(userId), { ...cacheForSession, ...options });
