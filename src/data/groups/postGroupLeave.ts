import { makeApiCall } from '@/data/calls/makeApiCall';

/** Takes a member out: the signed-in user or, for an administrator, anybody. */
export const postGroupLeave = ({ groupId, userId }: { groupId: string; userId: string }) =>
  makeApiCall('http-postLeaveFromGroup', { groupId, userId }, 'Unable to leave group');
