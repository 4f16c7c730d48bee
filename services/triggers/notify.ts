import {
  isGroupNotification,
  isQuestNotification,
  isWorkNotification,
  NOTIF_TYPE,
  type NotificationType,
} from '@/data/news/contract/notifications';
import { isMember } from '../access/relations';
import { sendPush } from '../mail/sendPush';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { makeNotification, type Notice } from './makeNotification';

interface PushedNotice extends Notice {
  type: NotificationType;
  /** Shown in the feed, but without a push. */
  isMuted?: boolean;
}

function getPath({ type, authorId, itemId }: PushedNotice): string {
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
  notice: PushedNotice,
): void {
  const { store, clock } = services;
  const { type, authorId, groupName = '', extraData, isMuted } = notice;
  const author = store.get<StoredUser>(`users/${authorId}`);
  if (!author || !isMember(store, uid)) return;
  store.add(`users/${uid}/notifications`, makeNotification(notice, author, clock.date()));
  if (isMuted) return;
  const push = {
    title: type.title,
    body: type.body(author.name, extraData?.questName ?? groupName).trim(),
    deepLink: `virel://${getPath(notice)}`,
  };
  sendPush(services, { from: authorId, to: uid }, push);
}
