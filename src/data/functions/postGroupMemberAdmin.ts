import { callFunction } from './callFunction';

export const postGroupMemberAdmin = (groupId: string, userId: string, isAdmin: boolean) =>
  callFunction('http-postGroupMemberAdmin', { groupId, userId, isAdmin });
