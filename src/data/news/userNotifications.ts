import type { QueryClient } from '@tanstack/react-query';
import { DB_NOTIFICATIONS, DB_USERS } from '@/base/collections';
import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import { invalidateKeys } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { NOTIFICATION_TYPES_NEW } from '@/data/news/contract/notifications';
import { notificationConverter, type UserNotification } from '@/data/news/contract/UserNotification';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { fillAuthors } from '@/data/users/usersById';
import { DAY } from '@/format/durations';
import type { StoredDocument } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';

/** Counts the unread notifications of the last seven days, up to 20. */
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

/** A notification with the record of who caused it. */
export type NotificationRow = UserNotification & { author: PublicUser };

/** `onRead` gets all documents of a page, since those without a row count as unread too. */
export const useUserNotificationsQuery = ({
  args: { userId },
  options,
  onRead,
}: QueryInput<{ userId: string }, FirestoreInfiniteQueryOptions<NotificationRow>> & {
  onRead?: (documents: readonly StoredDocument[]) => void;
}) =>
  useFirestoreInfiniteQuery<NotificationRow>(
    getQueryKey(['users', 'notifications'], { userId, notificationType: 'new' }),
    () => ({
      collection: documentPath(DB_USERS, userId, DB_NOTIFICATIONS),
      where: [['notificationType', 'in', NOTIFICATION_TYPES_NEW]],
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.M,
    }),
    async (documents) => {
      const rows = await fillAuthors(toRows(notificationConverter)(documents));
      onRead?.(documents);
      return rows;
    },
    { meta: { isSaved: true }, ...options },
  );

/** Doesn't change the cached rows, which still show what was new. */
export function markNotificationsAsRead(documents: readonly StoredDocument[]): void {
  for (const { data, path } of documents) if (data.isNew) void dbUpdate(path, { isNew: false });
}

/** Covers the notifications, their count and the community's activity feed. */
export const invalidateNotifications = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'notifications']),
    getQueryKey(['users', 'activities']),
  ]);

const notificationUpdate = {
  /** Removes the buttons of a notification that the user has dealt with. */
  onNotificationDismiss: (uid: string, id: string, onDone?: () => void): Promise<WriteOutcome> =>
    dbUpdate(documentPath(DB_USERS, uid, DB_NOTIFICATIONS, id), { hasAction: false }, onDone),
};

export const useNotificationUpdate = () => notificationUpdate;
