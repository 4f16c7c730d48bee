import type { Stored } from '@/data/contract/storedValues';
import type { DocumentData } from '@/platform/database/Database';

export interface UserNotification {
  id: string;
  /** Who caused the notification. */
  authorId: string;
  authorName: string;
  authorAvatarUrl: string;
  authorType: number;
  timeCreated: Date;
  /** An id of `NOTIF_TYPE`. */
  notificationType: number;
  isNew?: boolean;
  /** Whether the row still shows its buttons. */
  hasAction: boolean;
  /** Id of the quest team, group or work concerned. */
  itemId: string;
  /** Name of the work or group concerned. */
  groupName: string;
  extraData: NotificationExtraData;
}

interface NotificationExtraData {
  songName?: string;
  questName?: string;
  questImageUrl?: string;
}

type StoredNotification = Stored<UserNotification & { author: { id?: string } }>;

/**
 * Returns nothing for a notification without an author or time, so that one broken document doesn't fail the
 * page.
 */
export function notificationConverter(data: DocumentData, id: string): UserNotification | undefined {
  const notification = data as StoredNotification;
  const { author, timeCreated, notificationType, extraData } = notification;
  if (!author?.id || !timeCreated || typeof notificationType !== 'number') return undefined;
  return {
    id,
    authorId: author.id,
    authorName: notification.authorName ?? '',
    authorAvatarUrl: notification.authorAvatarUrl ?? '',
    authorType: notification.authorType ?? 0,
    timeCreated,
    notificationType,
    isNew: notification.isNew ?? undefined,
    hasAction: notification.hasAction ?? false,
    itemId: notification.itemId ?? '',
    groupName: extraData?.songName || notification.groupName || 'the group',
    extraData: extraData ?? {},
  };
}
