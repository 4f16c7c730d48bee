import { callFunction } from '@/data/calls/callFunction';

export const postGroupMemberAdmin = (groupId: string, userId: string, isAdmin: boolean) =>
  callFunction('http-postGroupMemberAdmin', { groupId, userId, isAdmin });
