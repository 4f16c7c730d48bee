import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { TAB_NAMES, type TabName } from '@/base/navigation/RootParams';
import { useAppState } from '@/common/useAppState';
import { invalidateChallengeQueries } from '@/data/challenges/challengeRecord';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import { invalidateNotifications } from '@/data/news/userNotifications';
import { invalidateUnseenUserBadgeQuery } from '@/data/progress/userBadges';
import { invalidateRewards } from '@/data/shop/rewards';
import { invalidateStudiosInProgress } from '@/data/studios/liveNow';

const SHOWN_BY_TAB: Partial<Record<TabName, (queryClient: QueryClient) => void>> = {
  Live: invalidateStudiosInProgress,
  Explore: invalidateGroupLists,
  Dashboard: (queryClient) => invalidateChallengeQueries(queryClient),
};

/** Refetches what a pressed tab shows, even if the tab is already open. */
export function refreshPressedTab(queryClient: QueryClient, name: TabName): void {
  const refresh = SHOWN_BY_TAB[name];
  if (!refresh) return;
  refresh(queryClient);
  void invalidateRewards(queryClient);
  invalidateUnseenUserBadgeQuery(queryClient);
}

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
