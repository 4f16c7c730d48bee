import type { QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { WriteOutcome } from '@/base/dbUpdate';
import { noop } from '@/base/noop';
import { services } from '@/base/services';
import { invalidateKeys, updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { callFunction, makeApiCall } from '@/data/calls/makeApiCall';
import { orFind } from '@/data/calls/orFind';
import { settleCall } from '@/data/calls/settleCall';
import { LIMIT } from '@/data/contract/LIMIT';
import type { Stored } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { fillUsers, readPeople } from '@/data/users/usersById';
import type { DatabaseQuery, DocumentData } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { deleteGroupFromCache, invalidateGroupLists } from './groupLists';
import { type GroupPermissions, getGroupPermissionsKey } from './groupPermissions';
import { getGroupKey } from './groupRecord';

type GroupMembersLookup = 'member' | 'admin' | 'invited' | 'activity';

export type GroupMemberRow = PublicUser & {
  isAdmin: boolean;
  /** The user is invited, but not a member yet. */
  isPending: boolean;
  /** Minutes practised this week. */
  progressMinutes: number;
  /** The user is hidden on the practice leaderboard. */
  hideActivity: boolean;
};

/** Without a lookup type, the key matches all member lists of the group. */
export const getGroupMembersKey = (groupId: string, lookupType?: string) =>
  getQueryKey(['groups', 'members'], { groupId, ...(lookupType !== undefined && { lookupType }) });

const getGroupBlockedKey = (args: { groupId: string; lookupType?: 'blocked' }) =>
  getQueryKey(['groups', 'blocked'], args);

const QUERIES: Record<GroupMembersLookup, DatabaseQuery> = {
  member: { collection: 'group_members', orderBy: [['isAdmin', 'desc']], limit: LIMIT.S },
  admin: { collection: 'group_members', where: [['isAdmin', '==', true]], limit: LIMIT.S },
  activity: { collection: 'group_members', orderBy: [['progressMinutes', 'desc']], limit: LIMIT.S },
  invited: {
    collection: 'group_invites',
    where: [
      ['isRemoved', '==', false],
      ['isDenied', '==', false],
      ['isAccepted', '==', false],
    ],
  },
};

function memberConverter(data: DocumentData, uid: string) {
  const member = data as Stored<GroupMemberRow>;
  return {
    uid,
    isAdmin: member.isAdmin ?? false,
    isPending: member.isPending ?? false,
    progressMinutes: member.progressMinutes ?? 0,
    hideActivity: member.hideActivity ?? false,
  };
}

/** Refreshes the weekly practice minutes of a group's members. */
const postUpdateGroupMembers = (groupId: string) => callFunction('http-postUpdateGroupMembers', { groupId });

export function useGroupMembersQuery({
  args: { groupId, lookupType },
  options,
}: QueryInput<
  { groupId: string; lookupType: GroupMembersLookup },
  FirestoreInfiniteQueryOptions<GroupMemberRow>
>) {
  useEffect(() => {
    // The query below doesn't need the result.
    if (groupId && lookupType === 'activity') postUpdateGroupMembers(groupId).catch(noop);
  }, [groupId, lookupType]);
  const { collection, ...query } = QUERIES[lookupType];
  return useFirestoreInfiniteQuery<GroupMemberRow>(
    getGroupMembersKey(groupId, lookupType),
    () => ({ ...query, collection: documentPath('groups', groupId, collection) }),
    (documents) => fillUsers(toRows(memberConverter)(documents)),
    options,
  );
}

export const useGroupBlockedQuery = ({
  args,
  options,
}: QueryInput<{ groupId: string; lookupType: 'blocked' }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getGroupBlockedKey(args),
    () => ({ collection: documentPath('groups', args.groupId, 'group_blocked'), limit: LIMIT.S }),
    readPeople,
    options,
  );

/** Administrators can remove anybody, other members only themselves. */
export const postGroupLeave = ({ groupId, userId }: { groupId: string; userId: string }) =>
  makeApiCall('http-postLeaveFromGroup', { groupId, userId }, 'Unable to leave group');

export const postGroupBlock = (userId: string, groupId: string) =>
  makeApiCall('http-postBlockUsersFromGroup', { userIds: [userId], groupId }, 'Unable to block user');

export const postGroupMemberAdmin = (groupId: string, userId: string, isAdmin: boolean) =>
  callFunction('http-postGroupMemberAdmin', { groupId, userId, isAdmin });

/** How long the backend may need until its lists reflect a change. */
const LISTED_MS = 800;
const BLOCKED_MS = 1000;
const LEFT_MS = 2000;

/** Runs the update after a delay, even if the screen has been closed by then. */
export const makeCacheUpdates = (update: () => void, delay = LISTED_MS): void => {
  setTimeout(update, delay);
};

/**
 * The signed-in user has left. Open screens are updated at once, and the list of groups when the backend has
 * caught up.
 */
export function forgetMembership(queryClient: QueryClient, groupId: string, uid: string): void {
  updateFirestoreCachedData<GroupPermissions>(
    queryClient,
    { queryKey: getGroupPermissionsKey(groupId, uid), exact: true },
    (permissions) => ({ ...permissions, isMember: false, isAdmin: false, userType: -1 }),
  );
  makeCacheUpdates(() => invalidateGroupLists(queryClient), LEFT_MS);
}

type PeopleList = 'group_members' | 'group_invites' | 'group_blocked';

export const readPerson = async (groupId: string, list: PeopleList, userId: string) =>
  (await services().database.get(documentPath('groups', groupId, list, userId))).data;

/** `isDone` looks whether a call whose answer was lost has arrived. */
const settle = (call: Promise<unknown>, isDone: () => Promise<boolean>) =>
  settleCall(orFind(call, async () => (await isDone()) || undefined));

/** What administrators do with members, and how members leave. */
export function groupMemberWrites(queryClient: QueryClient, uid: string) {
  const takeOut = (groupId: string, userId: string) =>
    deleteGroupFromCache({ queryClient, userId: userId === uid ? 'current-user' : userId, groupId });

  return {
    /** `onDone` runs when the cached lists are up to date. */
    async onGroupRemove(groupId: string, userId: string, onDone?: () => void): Promise<WriteOutcome> {
      const outcome = await settle(
        postGroupLeave({ groupId, userId }),
        async () =>
          !(await readPerson(groupId, 'group_members', userId)) &&
          !(await readPerson(groupId, 'group_invites', userId)),
      );
      if (outcome === 'failed') return outcome;
      makeCacheUpdates(() => {
        invalidateKeys(queryClient, [getGroupMembersKey(groupId), getGroupKey(groupId)]);
        takeOut(groupId, userId);
        onDone?.();
      });
      return outcome;
    },

    /** `onDone` runs when the cached lists are up to date. */
    async onGroupBlock(groupId: string, userId: string, onDone?: () => void): Promise<WriteOutcome> {
      const outcome = await settle(
        postGroupBlock(userId, groupId),
        async () => !!(await readPerson(groupId, 'group_blocked', userId)),
      );
      if (outcome === 'failed') return outcome;
      makeCacheUpdates(() => {
        invalidateKeys(queryClient, [
          getGroupMembersKey(groupId),
          getGroupBlockedKey({ groupId }),
          getGroupKey(groupId),
        ]);
        takeOut(groupId, userId);
        onDone?.();
      }, BLOCKED_MS);
      return outcome;
    },

    async onSubmitMemberAdmin(
      userId: string,
      isAdmin: boolean,
      groupId: string,
      onDone?: () => void,
    ): Promise<WriteOutcome> {
      const outcome = await settle(
        postGroupMemberAdmin(groupId, userId, isAdmin),
        async () => (await readPerson(groupId, 'group_members', userId))?.isAdmin === isAdmin,
      );
      if (outcome === 'failed') return outcome;
      onDone?.();
      makeCacheUpdates(() =>
        invalidateKeys(queryClient, [getGroupKey(groupId), getGroupMembersKey(groupId)]),
      );
      return outcome;
    },
  };
}
