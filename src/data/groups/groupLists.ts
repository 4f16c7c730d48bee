import type { QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { DB_USERS } from '@/base/collections';
import { noop } from '@/base/noop';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { deleteFromPaginatedCache } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  type RowReader,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { callFunction } from '@/data/calls/callFunction';
import { LIMIT } from '@/data/contract/LIMIT';
import type { Stored } from '@/data/contract/Stored';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { documentPath } from '@/platform/database/documentPath';
import { fillGroups } from './groupsById';

/** Every list of groups. */
export const GROUP_LISTS_KEY = getQueryKey(['groups', 'groupList']);

/** The signed-in user's own list. */
export const MY_GROUPS_KEY = getQueryKey(['groups', 'groupList'], { userId: 'current-user' });

/** Lists of other users' groups, and the public groups. */
export const getGroupListKey = (userId: string, limit?: number) =>
  getQueryKey(['groups', 'groupList'], { userId, limit });

/** A group of the signed-in user, with what the membership says. */
export type MyGroup = GroupRecord & {
  groupId: string;
  isAdmin: boolean;
  isStar: boolean;
  /** With its sender; missing while nobody has written. */
  lastMessage?: string;
};

/** Brings the list of a user's groups up to date. */
const postUpdateUserGroups = (userId: string) => callFunction('http-postUpdateUserGroups', { userId });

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
    (documents) =>
      fillGroups(
        documents.map(({ data, id }) => {
          const { isAdmin, isStar } = data as Stored<MyGroup>;
          return { isAdmin: isAdmin ?? false, isStar: isStar ?? false, groupId: id };
        }),
      ),
    { ...fiveMinuteCache, meta: { isSaved: true } },
  );
}

export type PublicGroup = GroupRecord & { groupId: string };

const readGroups: RowReader<PublicGroup> = (documents) =>
  fillGroups(documents.map(({ id }) => ({ groupId: id })));

/** The public groups of another user. */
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

/** The public groups, the newest first. */
export const useGroupsPublicInfiniteQuery = ({
  args: { userId, limit },
  options,
}: QueryInput<{ userId: string; limit?: number }, FirestoreInfiniteQueryOptions<PublicGroup>>) =>
  useFirestoreInfiniteQuery<PublicGroup>(
    getGroupListKey(userId, limit),
    () => ({
      collection: 'groups',
      where: [['isPublic', '==', true]],
      orderBy: [['timeCreated', 'desc']],
      limit: limit ?? LIMIT.M,
    }),
    readGroups,
    { ...fiveMinuteCache, ...options },
  );

export const invalidateGroupLists = (queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: MY_GROUPS_KEY });

/** Takes a group out of a user's cached list: "current-user" names the signed-in user's own. */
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
    { queryKey: getQueryKey(['groups', 'groupList'], { userId }) },
    ({ id }) => id === groupId,
  );
