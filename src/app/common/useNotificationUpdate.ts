import { DB_NOTIFICATIONS, DB_USERS } from '@/app/base/collections';
import { dbUpdate, type WriteOutcome } from '@/app/base/dbUpdate';
import { documentPath } from '@/platform/database/documentPath';

const notificationUpdate = {
  /** A notification that was dealt with asks for nothing any more. */
  onNotificationDismiss: (uid: string, id: string, onDone?: () => void): Promise<WriteOutcome> =>
    dbUpdate(documentPath(DB_USERS, uid, DB_NOTIFICATIONS, id), { hasAction: false }, onDone),
};

export const useNotificationUpdate = () => notificationUpdate;
