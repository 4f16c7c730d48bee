import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import { isDefined } from '@/data/format/isDefined';
import type { UserBadgeList } from './contract/badges';

interface Filter {
  /** The signed-in user when missing. */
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

/** The badges that the backend has awarded to somebody. */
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

export const markUserBadgeSeen = (badgeId: string) =>
  makeApiCall(
    'http-postUserBadgeAction',
    { action: 'mark-badge-seen', badgeId },
    'Unable to mark badge as seen',
  );
