import { useEffect } from 'react';
import { DB_USERS } from '@/app/base/collections';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { useFirestoreInfiniteQuery } from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { noop } from '@/data/format/noop';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { documentPath } from '@/platform/database/documentPath';
import { MY_GROUPS_KEY } from './groupKeys';
import { postUpdateUserGroups } from './postUpdateUserGroups';

/** A group of the signed-in user, with what the membership says. */
export type MyGroup = GroupRecord & { groupId: string; isAdmin: boolean; isStar: boolean };

export function useMyGroupsInfiniteQuery(userId: string) {
  useEffect(() => {
    // Only refreshes the backend's list: the read below neither waits for it nor needs it.
    if (userId) postUpdateUserGroups(userId).catch(noop);
  }, [userId]);
  return useFirestoreInfiniteQuery<MyGroup>(
    MY_GROUPS_KEY,
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_groups'),
      orderBy: [['lastMessageTime', 'desc']],
      limit: LIMIT.M,
    }),
    {
      ...fiveMinuteCache,
      meta: { isSaved: true },
      converter: ({ data, id }) => ({
        isAdmin: data.isAdmin ?? false,
        isStar: data.isStar ?? false,
        groupId: id,
      }),
    },
  );
}
