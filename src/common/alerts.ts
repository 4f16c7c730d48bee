import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useInviteCountQuery } from '@/data/groups/groupInvites';
import { invalidateGroupLists, useMyGroupsInfiniteQuery, withoutBlocked } from '@/data/groups/groupLists';
import { useGroupsUnread } from '@/data/groups/unreadGroups';
import { useNotificationCountQuery } from '@/data/news/userNotifications';
import { useMe } from '@/data/users/MeContext';

export function useNotificationAlerts(): { notificationCount: number } {
  const { data } = useNotificationCountQuery(useMe().me.uid);
  return { notificationCount: data?.data ?? 0 };
}

/** Whether one of the user's groups has something new, or the user has been invited to another one. */
export function useGroupAlerts() {
  const queryClient = useQueryClient();
  const { uid, blocklist } = useMe().me;
  const { data: invites, refetch: refetchInvites } = useInviteCountQuery(uid);
  const groups = useFlattenPages(useMyGroupsInfiniteQuery(uid).data);
  const unread = useGroupsUnread(withoutBlocked(groups, blocklist));

  const handleRefetchGroupAlerts = useCallback(() => {
    void refetchInvites();
    invalidateGroupLists(queryClient);
  }, [refetchInvites, queryClient]);

  return { hasGroupAlerts: unread.length > 0 || (invites?.data ?? 0) > 0, handleRefetchGroupAlerts };
}
