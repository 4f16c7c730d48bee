/*
 * Lists the groups of one user, taking them from a different query for the signed-in user than for
 * others. Both queries feed the same `Groups` list.
 */
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { useMyGroupsInfiniteQuery, useUserGroupsInfiniteQuery } from '@/data/groups/groupLists';
import { useMe } from '@/data/users/MeContext';
import { useUserStore } from '@/data/users/viewedUser';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { CardGroup } from '@/ui/people/CardGroup';

/** The groups of the viewed user, or of the signed-in user if no profile is open. */
export function ProfileGroupsScreen() {
  const { uid } = useMe().me;
  // Read once at mount and then kept, so clearing the store while this screen is open does not
  // switch it to another user. `||` is needed because `leave` in the profile bar stores an empty
  // string, which `??` would let through.
  const [userId] = useState(() => useUserStore.getState().uid || uid);
  // Two components, because each calls its own query hook and hooks cannot be called
  // conditionally.
  return userId === uid ? <OwnGroups userId={uid} /> : <PublicGroups userId={userId} />;
}

const OwnGroups = ({ userId }: { userId: string }) => (
  <Groups {...usePagedList(useMyGroupsInfiniteQuery(userId))} />
);

const PublicGroups = ({ userId }: { userId: string }) => (
  <Groups {...usePagedList(useUserGroupsInfiniteQuery(userId))} />
);

type GroupsProps = Omit<ReturnType<typeof usePagedList>, 'data'> & {
  data: (GroupRecord & { groupId: string })[];
};

/**
 * The card expects `id`, while these records are identified by `groupId`, so it is copied over.
 */
const Groups = (list: GroupsProps) => (
  <NavListScreen
    {...list}
    title="Groups"
    label="Explore"
    onPressLabel={() => goTo('GroupsPublic')}
    emptyTitle="No groups yet"
    keyExtractor={({ groupId }) => groupId}
    renderItem={({ item }) => <CardGroup width="100%" group={{ ...item, id: item.groupId }} />}
    ItemSeparatorComponent={OKA.Space.M}
  />
);
