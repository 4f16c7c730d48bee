import type { QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { DB_USERS } from '@/base/collections';
import { noop } from '@/base/noop';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { deleteFromPaginatedCache } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  type RowReader,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { callFunction } from '@/data/calls/makeApiCall';
import { LIMIT } from '@/data/contract/LIMIT';
import type { Stored } from '@/data/contract/storedValues';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { documentPath } from '@/platform/database/documentPath';
import { fillGroups } from './groupsById';

/** Matches all lists of groups. */
export const GROUP_LISTS_KEY = getQueryKey(['groups', 'groupList']);

/** With the signed-in user's own uid, the key of the public groups. Their own groups have `MY_GROUPS_KEY`. */
export const getGroupListKey = (userId: string) => getQueryKey(['groups', 'groupList'], { userId });

export const MY_GROUPS_KEY = getGroupListKey('current-user');

/** One of the signed-in user's groups, with the user's membership. */
export type MyGroup = GroupRecord & {
  groupId: string;
  isAdmin: boolean;
  isStar: boolean;
  /** Includes the sender's name. Absent until the first message, and empty if the user sees none of them. */
  lastMessage?: string;
};

/** The user doesn't see the groups of founders whom they have blocked. */
export const withoutBlocked = <Group extends Pick<GroupRecord, 'authorId'>>(
  groups: readonly Group[],
  blocklist: readonly string[],
): Group[] => groups.filter(({ authorId }) => !blocklist.includes(authorId));

/** Refreshes the backend's list of a user's groups. */
const postUpdateUserGroups = (userId: string) => callFunction('http-postUpdateUserGroups', { userId });

export function useMyGroupsInfiniteQuery(userId: string, options?: FirestoreInfiniteQueryOptions<MyGroup>) {
  useEffect(() => {
    // The query below doesn't need the result.
    if (userId) postUpdateUserGroups(userId).catch(noop);
  }, [userId]);
  return useFirestoreInfiniteQuery<MyGroup>(
    MY_GROUPS_KEY,
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_groups'),
      orderBy: [['lastMessageTime', 'desc']],
      limit: LIMIT.M,
    }),
    (documents) =>
      fillGroups(
        documents.map(({ data, id }) => {
          const { isAdmin, isStar } = data as Stored<MyGroup>;
          return { isAdmin: isAdmin ?? false, isStar: isStar ?? false, groupId: id };
        }),
      ),
    { ...fiveMinuteCache, meta: { isSaved: true }, ...options },
  );
}

export type PublicGroup = GroupRecord & { groupId: string };

const readGroups: RowReader<PublicGroup> = (documents) =>
  fillGroups(documents.map(({ id }) => ({ groupId: id })));

export const useUserGroupsInfiniteQuery = (userId: string) =>
  useFirestoreInfiniteQuery<PublicGroup>(
    getGroupListKey(userId),
    () => ({
      collection: documentPath(DB_USERS, userId, 'user_groups'),
      where: [['isPublic', '==', true]],
      limit: LIMIT.M,
    }),
    readGroups,
  );

export const useGroupsPublicInfiniteQuery = (userId: string) =>
  useFirestoreInfiniteQuery<PublicGroup>(
    getGroupListKey(userId),
    () => ({
      collection: 'groups',
      where: [['isPublic', '==', true]],
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.M,
    }),
    readGroups,
    fiveMinuteCache,
  );

export const invalidateGroupLists = (queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: MY_GROUPS_KEY });

/** Removes a group from a user's cached list. The signed-in user's own list belongs to "current-user". */
export const deleteGroupFromCache = ({
  queryClient,
  userId,
  groupId,
}: {
  queryClient: QueryClient;
  userId: string;
  groupId: string;
}): void =>
  deleteFromPaginatedCache<GroupRecord>(
    queryClient,
    { queryKey: getGroupListKey(userId) },
    ({ id }) => id === groupId,
  );
