import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import {
  type GroupPermissionRecord,
  permissionConverter,
} from '@/data/groups/contract/GroupPermissionRecord';
import { documentPath } from '@/platform/database/documentPath';
import { getGroupPermissionsKey } from './groupKeys';

export type GroupPermissions = GroupPermissionRecord & { isMember: boolean };

/** Somebody who is no member. */
export const PERMISSIONS_DEFAULT_VALUE: GroupPermissions = {
  isMember: false,
  isAdmin: false,
  userType: -1,
  isAlert: false,
  isStar: false,
  hideActivity: false,
};

/** Who has just founded the group. */
export const GROUP_CREATOR_PERMISSIONS: GroupPermissions = {
  isMember: true,
  isAdmin: true,
  userType: 0,
  isAlert: true,
  isStar: false,
  hideActivity: false,
};

/** The signed-in user's standing in a group. */
export const useGroupPermissionsQuery = ({
  args: { groupId, userId },
  options,
}: QueryInput<
  { groupId: string; userId: string },
  VirelQueryOptions<FirestoreQueryResult<GroupPermissions>>
>) =>
  useFirestoreQuery<GroupPermissions>(
    getGroupPermissionsKey(groupId, userId),
    () => documentPath('groups', groupId, 'group_members', userId),
    {
      placeholderData: { data: PERMISSIONS_DEFAULT_VALUE },
      ...options,
      converter: (member) =>
        member ? { isMember: true, ...permissionConverter(member) } : PERMISSIONS_DEFAULT_VALUE,
    },
  );
