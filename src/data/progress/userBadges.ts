import { makeApiCall } from '@/data/calls/makeApiCall';
import { whenSet } from '@/data/calls/whenSet';
import { isDefined } from '@/data/format/isDefined';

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

export const getUnseenUserBadge = () =>
  makeApiCall('http-postUserBadgeAction', { action: 'get-unseen-badge' }, 'Unable to get unseen badge');

export const markUserBadgeSeen = (badgeId: string) =>
  makeApiCall(
    'http-postUserBadgeAction',
    { action: 'mark-badge-seen', badgeId },
    'Unable to mark badge as seen',
  );
