import { makeApiCall } from '@/data/calls/makeApiCall';

export const getUnseenUserBadge = () =>
  makeApiCall('http-postUserBadgeAction', { action: 'get-unseen-badge' }, 'Unable to get unseen badge');
