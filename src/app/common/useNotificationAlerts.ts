import { useMe } from '@/data/me/MeContext';
import { useNotificationCountQuery } from '@/data/queries/useNotificationCountQuery';

/** How many notifications wait for the signed-in user. */
export function useNotificationAlerts(): { notificationCount: number } {
  const { data } = useNotificationCountQuery(useMe().me.uid);
  return { notificationCount: data?.data ?? 0 };
}
