import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { TAB_NAMES } from '@/base/navigation/RootParams';
import { useAppState } from '@/common/useAppState';
import { invalidateChallengeQueries } from '@/data/challenges/challengeRecord';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import { invalidateNotifications } from '@/data/news/userNotifications';
import { invalidateUnseenUserBadgeQuery } from '@/data/progress/userBadges';
import { invalidateRewards } from '@/data/shop/rewards';
import { invalidateStudiosInProgress } from '@/data/studios/liveNow';

/** Refetches some data when the app comes to the front, and marks other data as stale when it leaves. */
export function useTabBarRefresh(index: number): void {
  const queryClient = useQueryClient();
  const { isAppActive } = useAppState();
  // Not an effect event, because React 19.2 keeps the first one inside `memo`, which the tab bar uses.
  const latestIndex = useRef(index);
  useEffect(() => {
    latestIndex.current = index;
  });
  useEffect(() => {
    if (isAppActive) {
      if (TAB_NAMES[latestIndex.current] === 'Explore') invalidateGroupLists(queryClient);
      void invalidateRewards(queryClient);
      invalidateUnseenUserBadgeQuery(queryClient);
    } else {
      invalidateStudiosInProgress(queryClient);
      invalidateNotifications(queryClient);
      invalidateChallengeQueries(queryClient);
    }
  }, [isAppActive, queryClient]);
}
