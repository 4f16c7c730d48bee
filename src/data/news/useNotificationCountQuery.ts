import { DB_NOTIFICATIONS, DB_USERS } from '@/app/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { DAY } from '@/data/format/milliseconds';
import { NOTIFICATION_TYPES_NEW } from '@/data/news/contract/notifications';
import { documentPath } from '@/platform/database/documentPath';

/** The unread notifications of the last seven days, at most 20. */
export const useNotificationCountQuery = (userId: string) =>
  useFirestoreListSizeQuery(
    getQueryKey(['users', 'notifications'], { userId, notificationCount: true }),
    () => ({
      collection: documentPath(DB_USERS, userId, DB_NOTIFICATIONS),
      where: [
        ['notificationType', 'in', NOTIFICATION_TYPES_NEW],
        ['isNew', '==', true],
        ['timeCreated', '>', new Date(Date.now() - 7 * DAY)],
      ],
      limit: LIMIT.M,
    }),
    { meta: { isSaved: true }, enabled: userId !== '' },
  );
