import { DB_USERS } from '@/app/base/collections';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { documentPath } from '@/platform/database/documentPath';
import { getGroupListKey } from './groupKeys';

/** The public groups of another user. */
export const useUserGroupsInfiniteQuery = (userId: string) =>
  useFirestoreInfiniteQuery<GroupRecord & { groupId: string }>(
    getGroupListKey(userId),
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_groups'),
      where: [['isPublic', '==', true]],
      limit: LIMIT.M,
    }),
    { converter: ({ id }) => ({ groupId: id }) },
  );
