import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useInviteCountQuery } from '@/data/groups/groupInvites';
import { invalidateGroupLists, useMyGroupsInfiniteQuery } from '@/data/groups/groupLists';
import { useGroupsUnread } from '@/data/groups/unreadGroups';
import { useMe } from '@/data/users/MeContext';

/** Whether a group of the signed-in user has something new, or another one invites them. */
export function useGroupAlerts() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const { data: invites, refetch: refetchInvites } = useInviteCountQuery(uid);
  const unread = useGroupsUnread(useFlattenPages(useMyGroupsInfiniteQuery(uid).data));

  const handleRefetchGroupAlerts = useCallback(() => {
    void refetchInvites();
    invalidateGroupLists(queryClient);
  }, [refetchInvites, queryClient]);

  return { hasGroupAlerts: unread.length > 0 || (invites?.data ?? 0) > 0, handleRefetchGroupAlerts };
}
