import { useNotificationCountQuery } from '@/data/news/userNotifications';
import { useMe } from '@/data/users/MeContext';

export function useNotificationAlerts(): { notificationCount: number } {
  const { data } = useNotificationCountQuery(useMe().me.uid);
  return { notificationCount: data?.data ?? 0 };
}
