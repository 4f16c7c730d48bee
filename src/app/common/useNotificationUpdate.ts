import { DB_NOTIFICATIONS, DB_USERS } from '@/app/base/collections';
import { dbUpdate } from '@/app/base/dbUpdate';
import { documentPath } from '@/platform/database/documentPath';

const notificationUpdate = {
  /** A notification that was dealt with asks for nothing any more. */
  async onNotificationDismiss(uid: string, id: string, onDone?: () => void): Promise<void> {
    await dbUpdate(documentPath(DB_USERS, uid, DB_NOTIFICATIONS, id), { hasAction: false });
    onDone?.();
  },
};

export const useNotificationUpdate = () => notificationUpdate;
