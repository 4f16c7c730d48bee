import { DB_USERS } from '@/app/base/collections';
import { getGroupListKey } from '@/data/cache/groupKeys';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import type { GroupRecord } from '@/data/records/GroupRecord';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { documentPath } from '@/platform/database/documentPath';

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
