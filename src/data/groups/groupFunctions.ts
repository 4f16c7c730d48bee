import { callFunction } from '@/data/calls/callFunction';
import { makeApiCall } from '@/data/calls/makeApiCall';

/** The groups by id; null for one that doesn't exist. Their times are as sent. */
export async function getGroupData(groupIds: string[]) {
  const { groups } = await makeApiCall('http-getGroups', { groupIds }, 'Unable to load all groups');
  return groups;
}

/** Invites somebody; with the own id the signed-in user joins a public group. */
export const postGroupInvite = (userId: string, groupId: string) =>
  makeApiCall('http-postGroupInvite', { userId, groupId }, 'Unable to invite user');

/** Takes a member out: the signed-in user or, for an administrator, anybody. */
export const postGroupLeave = ({ groupId, userId }: { groupId: string; userId: string }) =>
  makeApiCall('http-postLeaveFromGroup', { groupId, userId }, 'Unable to leave group');

export const postGroupBlock = (userId: string, groupId: string) =>
  makeApiCall('http-postBlockUsersFromGroup', { userIds: [userId], groupId }, 'Unable to block user');

export const postGroupMemberAdmin = (groupId: string, userId: string, isAdmin: boolean) =>
  callFunction('http-postGroupMemberAdmin', { groupId, userId, isAdmin });

/** Tells the members of a message that was sent to their group. */
export const pushGroupMessage = (message: { groupId: string; message: string; isHighlight: boolean }) =>
  callFunction('http-pushGroupMessage', message);

/** Brings the list of a user's groups up to date. */
export const postUpdateUserGroups = (userId: string) => callFunction('http-postUpdateUserGroups', { userId });

/** Brings the activity of a group's members up to date. */
export const postUpdateGroupMembers = (groupId: string) =>
  callFunction('http-postUpdateGroupMembers', { groupId });
