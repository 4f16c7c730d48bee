import { makeApiCall } from '@/data/calls/makeApiCall';

export const postGroupInvite = (userId: string, groupId: string) =>
  makeApiCall('http-postGroupInvite', { userId, groupId }, 'Unable to invite user');
