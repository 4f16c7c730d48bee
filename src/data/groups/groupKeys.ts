import { getQueryKey } from '@/data/cache/getQueryKey';

const mine = { userId: 'current-user' };

export const MY_GROUPS_KEY = getQueryKey(['groups', 'groupList'], mine);
export const MY_GROUP_INVITES_KEY = getQueryKey(['groups', 'userInvites'], mine);

/** Lists of other users' groups, and the public groups. */
export const getGroupListKey = (userId: string, limit?: number) =>
  getQueryKey(['groups', 'groupList'], { userId, limit });

export const getGroupKey = (groupId: string) => getQueryKey(['groups', 'byGroupId'], { groupId });

export const getGroupPermissionsKey = (groupId: string, userId: string) =>
  getQueryKey(['groups', 'permissions'], { groupId, userId });

/** Without a lookup type it names all member lists of the group. */
export const getGroupMembersKey = (groupId: string, lookupType?: string) =>
  getQueryKey(['groups', 'members'], { groupId, ...(lookupType !== undefined && { lookupType }) });
