import type { QueryClient } from '@tanstack/react-query';
import { updateCacheData } from './cacheUpdates';
import { getFollowStatsKey } from './getFollowStatsKey';

interface RelationRow {
  uid?: string;
  isRedacted?: boolean;
  isFollower?: boolean;
  isFollowing?: boolean;
  isBlocked?: boolean;
  isAlert?: boolean;
}

/** Copies the relation that rows of a list carry into the cached relations. */
export function updateFollowStats(queryClient: QueryClient, rows: readonly RelationRow[]): void {
  for (const { uid, isRedacted, isFollower, isFollowing, isBlocked, isAlert } of rows) {
    updateCacheData<RelationRow>(queryClient, { queryKey: getFollowStatsKey(uid) }, () =>
      isRedacted
        ? { isRedacted }
        : {
            isFollower: Boolean(isFollower),
            isFollowing: Boolean(isFollowing),
            isBlocked: Boolean(isBlocked),
            isAlert: Boolean(isAlert),
          },
    );
  }
}
