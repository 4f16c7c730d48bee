import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall, whenSet } from '@/data/calls/makeApiCall';
import type { UserBadgeList } from '@/data/progress/contract/badges';
import { isDefined } from '@/format/values';

interface Filter {
  /** Defaults to the signed-in user. */
  userId?: string;
  shouldIncludeTestQuests?: boolean | null;
}

export const listUserBadges = ({ userId, shouldIncludeTestQuests }: Filter) =>
  makeApiCall(
    'http-postUserBadgeAction',
    {
      action: 'list-badges',
      ...whenSet({ userId }),
      ...(isDefined(shouldIncludeTestQuests) && { shouldIncludeTestQuests }),
    },
    'Unable to list user badges',
  );

export const useUserBadgeQuery = (
  { userId, shouldIncludeTestQuests }: Filter & { userId: string },
  options?: VirelQueryOptions<UserBadgeList>,
) =>
  useVirelQuery(
    getQueryKey(['users', 'badgeList'], { userId }),
    () => listUserBadges({ userId, shouldIncludeTestQuests }),
    options,
  );

export const getUnseenUserBadge = () =>
  makeApiCall('http-postUserBadgeAction', { action: 'get-unseen-badge' }, 'Unable to get unseen badge');

const UNSEEN_BADGE_KEY = getQueryKey(['users', 'unseenBadge']);

export const invalidateUnseenUserBadgeQuery = (queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: UNSEEN_BADGE_KEY });

export const useUnseenUserBadgeQuery = () =>
  useVirelQuery(UNSEEN_BADGE_KEY, getUnseenUserBadge, {
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
  });

export const markUserBadgeSeen = (badgeId: string) =>
  makeApiCall(
    'http-postUserBadgeAction',
    { action: 'mark-badge-seen', badgeId },
    'Unable to mark badge as seen',
  );

export function useMarkUserBadgeSeenMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: markUserBadgeSeen,
    onSuccess: () => invalidateUnseenUserBadgeQuery(queryClient),
  });
}
