import { useFlattenPages } from '@/data/cache/flattenPages';
import { useGroupMembersQuery } from '@/data/groups/groupMembers';

/** Tells who runs the group, as far as that has been read. */
export function useGroupAdmins(groupId: string): (uid: string) => boolean {
  const { data } = useGroupMembersQuery({ args: { groupId, lookupType: 'admin' } });
  const admins = useFlattenPages(data);
  return (uid) => admins.some((admin) => admin.uid === uid);
}
