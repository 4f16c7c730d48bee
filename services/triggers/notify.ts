import {
  isGroupNotification,
  isQuestNotification,
  isWorkNotification,
  NOTIF_TYPE,
  type NotificationType,
} from '@/data/news/contract/notifications';
import type { UserNotification } from '@/data/news/contract/UserNotification';
import { isMember } from '../access/relations';
import { sendPush } from '../mail/sendPush';
import type { StoredUser } from '../records';
import type { Services } from '../Services';

interface Notice {
  type: NotificationType;
  authorId: string;
  hasAction?: boolean;
  itemId?: string;
  groupName?: string;
  extraData?: UserNotification['extraData'];
  /** Shown in the feed, but without a push. */
  isMuted?: boolean;
}

function getPath({ type, authorId, itemId }: Notice): string {
  const notification = { notificationType: type.id };
  if (isQuestNotification(notification)) return `quests/${itemId}`;
  if (isWorkNotification(notification)) return `songs/${itemId}`;
  if (isGroupNotification(notification)) return `groups/${itemId}`;
  return type.id === NOTIF_TYPE.chatReply.id ? `group-chats/${itemId}` : `users/${authorId}`;
}

/** Adds a notification to a user's feed, with a push if the user wants pushes. */
export function notify(
  services: Pick<Services, 'store' | 'clock' | 'pushes'>,
  uid: string,
  notice: Notice,
): void {
  const { store, clock } = services;
  const { type, authorId, hasAction = false, itemId = '', groupName = '', extraData, isMuted } = notice;
  const author = store.get<StoredUser>(`users/${authorId}`);
  if (!author || !isMember(store, uid)) return;
  store.add(`users/${uid}/notifications`, {
    author: { id: authorId },
    authorName: author.name,
    authorAvatarUrl: author.avatarUrl ?? '',
    notificationType: type.id,
    timeCreated: clock.date(),
    isNew: true,
    hasAction,
    itemId,
    groupName,
    ...(extraData && { extraData }),
  });
  if (isMuted) return;
  const push = {
    title: type.title,
    body: type.body(author.name, extraData?.questName ?? groupName).trim(),
    deepLink: `virel://${getPath(notice)}`,
  };
  sendPush(services, { from: authorId, to: uid }, push);
}
