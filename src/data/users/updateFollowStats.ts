import type { QueryClient } from '@tanstack/react-query';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import { getFollowStatsKey } from './getFollowStatsKey';

/** Copies the relation that rows of a list carry into the cached relations. */
export function updateFollowStats(
  queryClient: QueryClient,
  rows: readonly (FollowStats & { uid?: string })[],
): void {
  for (const { uid, isRedacted, isFollower, isFollowing, isBlocked, isAlert } of rows) {
    queryClient.setQueriesData<FollowStats>({ queryKey: getFollowStatsKey(uid) }, (cached) => {
      if (!cached) return undefined;
      if (isRedacted) return { ...cached, isRedacted };
      // Replaced, not merged: somebody who hides no longer must not stay hidden.
      return {
        isFollower: Boolean(isFollower),
        isFollowing: Boolean(isFollowing),
        isBlocked: Boolean(isBlocked),
        isAlert: Boolean(isAlert),
      };
    });
  }
}
