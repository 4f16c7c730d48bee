import { useFlattenPages } from '@/data/cache/flattenPages';
import { useGroupMembersQuery } from '@/data/groups/groupMembers';

/** Returns whether a user is an admin of the group, as far as its admins have been loaded. */
export function useGroupAdmins(groupId: string): (uid: string) => boolean {
  const { data } = useGroupMembersQuery({ args: { groupId, lookupType: 'admin' } });
  const admins = useFlattenPages(data);
  return (uid) => admins.some((admin) => admin.uid === uid);
}
