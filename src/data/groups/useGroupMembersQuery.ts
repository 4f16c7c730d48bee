import { useEffect } from 'react';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { noop } from '@/data/format/noop';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DatabaseQuery } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { getGroupMembersKey } from './groupKeys';
import { postUpdateGroupMembers } from './postUpdateGroupMembers';

export type GroupMembersLookup = 'member' | 'admin' | 'invited' | 'activity';

export type GroupMemberRow = PublicUser & {
  isAdmin: boolean;
  /** Invited, not yet a member. */
  isPending: boolean;
  /** Practised this week. */
  progressMinutes: number;
  /** Left out of the practice leaderboard. */
  hideActivity: boolean;
};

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

export function useGroupMembersQuery({
  args: { groupId, lookupType },
  options,
}: QueryInput<
  { groupId: string; lookupType: GroupMembersLookup },
  FirestoreInfiniteQueryOptions<GroupMemberRow>
>) {
  useEffect(() => {
    // Only refreshes the backend's figures: the read below neither waits for it nor needs it.
    if (groupId && lookupType === 'activity') postUpdateGroupMembers(groupId).catch(noop);
  }, [groupId, lookupType]);
  const { collection, ...query } = QUERIES[lookupType];
  return useFirestoreInfiniteQuery<GroupMemberRow>(
    getGroupMembersKey(groupId, lookupType),
    () => ({ ...query, collection: documentPath('groups', groupId, collection) }),
    {
      ...options,
      converter: ({ data, id }) => ({
        uid: id,
        isAdmin: data.isAdmin ?? false,
        isPending: data.isPending ?? false,
        progressMinutes: data.progressMinutes ?? 0,
        hideActivity: data.hideActivity ?? false,
      }),
    },
  );
}
