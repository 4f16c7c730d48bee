import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { goTo } from '@/base/navigation/navigate';
import { invalidateNotifications, useUserNotificationsQuery } from '@/data/news/userNotifications';
import { useMe } from '@/data/users/MeContext';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { NotificationCard } from './NotificationCard';

/** What others did that concerns the user, the newest first. */
export function NotificationsScreen() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const query = useUserNotificationsQuery({ args: { userId: uid } });
  // Reading marks them as read, so nothing waits any more.
  useEffect(() => () => invalidateNotifications(queryClient), [queryClient]);
  return (
    <NavListScreen
      {...usePagedList(query)}
      title="Notifications"
      padding="None"
      icon="Gear"
      onPressLabel={() => goTo('SettingsPreferences')}
      keyExtractor={({ id }) => id}
      // A row's buttons belong to its notification, not to its place in the list.
      renderItem={({ item }) => (item.author?.uid ? <NotificationCard key={item.id} item={item} /> : null)}
      refreshing={query.isRefetching}
      onRefresh={() => void query.refetch()}
      ListEmptyComponent={null}
    />
  );
}
