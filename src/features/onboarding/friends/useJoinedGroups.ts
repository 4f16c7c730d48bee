import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { invalidateGroupPerms } from '@/data/groups/groupPermissions';
import type { GroupForYou } from '@/data/groups/groupsForYou';
import { useGroupUpdate } from '@/data/groups/useGroupUpdate';
import { useMe } from '@/data/users/MeContext';
import { useToasts } from '@/ui/notices/useToasts';

/** The groups joined on this page. The update is optimistic, and rolled back if the request fails. */
export function useJoinedGroups() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { onGroupInvite, onGroupRemove } = useGroupUpdate();
  const { onShowError } = useToasts();
  const [joined, setJoined] = useState<readonly string[]>([]);
  const mark = (groupId: string, isJoined: boolean) =>
    setJoined((ids) => [...ids.filter((id) => id !== groupId), ...(isJoined ? [groupId] : [])]);

  const send = async (group: GroupForYou, isJoining: boolean) => {
    if (isJoining) return onGroupInvite(group, uid);
    return (await onGroupRemove(group.id, uid)) === 'written' || { error: 'Unable to leave group' };
  };
  const toggle = async (group: GroupForYou, isJoining: boolean) => {
    mark(group.id, isJoining);
    const outcome = await send(group, isJoining);
    if (typeof outcome === 'object') {
      mark(group.id, !isJoining);
      onShowError(outcome.error);
    } else {
      invalidateGroupPerms(queryClient, uid, group.id);
    }
  };
  return { joined, toggle };
}
