import type { Timetoken } from '@/platform/messaging/Messaging';

/** A message in the chat of a quest team. */
export interface ChatroomMessageRecord {
  id: string;
  timetoken: Timetoken;
  authorId: string;
  type: 'text' | 'image';
  body?: string;
  imageUrl?: string;
  /** Of a reply: the message that it answers. */
  parentId?: string;
  replyCount?: number;
  replyUserIds?: string[];
  avatarUrls?: string[];
  /** By emoji. */
  reactionsCount?: Record<string, number>;
  reactionsSelf?: Record<string, boolean>;
  customMessageType?: 'chat' | 'system';
  /** Came live; such a message never starts a day or the unread ones. */
  isFromPubnub?: boolean;
}
