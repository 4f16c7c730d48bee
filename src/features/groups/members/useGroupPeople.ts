import { useGroupMembersQuery } from '@/data/groups/groupMembers';
import { useGroupPermissions } from '@/data/groups/groupPermissions';
import { usePagedList } from '@/ui/lists/usePagedList';

/** The members of a group. Its admins also get the invited people, who load after all members. */
export function useGroupPeople(groupId: string) {
  const { perms } = useGroupPermissions(groupId);
  const members = usePagedList(useGroupMembersQuery({ args: { groupId, lookupType: 'member' } }));
  const isComplete = members.isEnded && !members.onRetry;
  const invited = usePagedList(
    useGroupMembersQuery({
      args: { groupId, lookupType: 'invited' },
      options: { enabled: perms.isAdmin && isComplete },
    }),
  );
  return { perms, members, invited: { ...invited, isEnded: !perms.isAdmin || invited.isEnded }, isComplete };
}
