import { makeApiCall } from '@/data/calls/makeApiCall';

export const postGroupBlock = (userId: string, groupId: string) =>
  makeApiCall('http-postBlockUsersFromGroup', { userIds: [userId], groupId }, 'Unable to block user');
