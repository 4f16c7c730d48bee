import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { goTo } from '@/base/navigation/navigate';
import {
  invalidateNotifications,
  markNotificationsAsRead,
  useUserNotificationsQuery,
} from '@/data/news/userNotifications';
import { useMe } from '@/data/users/MeContext';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { NotificationCard } from './NotificationCard';

export function NotificationsScreen() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  const query = useUserNotificationsQuery({ args: { userId: uid }, onRead: markNotificationsAsRead });
  // Opening the list has marked them as read, so the cached ones are outdated.
  useEffect(() => () => invalidateNotifications(queryClient), [queryClient]);
  return (
    <NavListScreen
      {...usePagedList(query)}
      title="Notifications"
      padding="None"
      icon="Gear"
      onPressLabel={() => goTo('SettingsPreferences')}
      keyExtractor={({ id }) => id}
      // The key resets the state of a recycled row.
      renderItem={({ item }) => (item.author?.uid ? <NotificationCard key={item.id} item={item} /> : null)}
      refreshing={query.isRefetching}
      onRefresh={() => void query.refetch()}
      ListEmptyComponent={null}
    />
  );
}
