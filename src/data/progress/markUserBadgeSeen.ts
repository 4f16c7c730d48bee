import { makeApiCall } from '@/data/calls/makeApiCall';

export const markUserBadgeSeen = (badgeId: string) =>
  makeApiCall(
    'http-postUserBadgeAction',
    { action: 'mark-badge-seen', badgeId },
    'Unable to mark badge as seen',
  );
