import type { Instant } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';

/** The signed-in user's way into the chat of a quest team. */
export interface ChatroomAccess {
  id: string;
  token: string;
  tokenExpiry: Instant;
  permissions: { canRead: boolean; canWrite: boolean };
  isNotificationsEnabled?: boolean;
}

export interface ChatroomChannel {
  id: string;
  type: 'read-only' | 'read-write';
  hasPresence?: boolean;
}

/** What the chat of a quest team needs to connect. */
export interface ChatroomProfile {
  /** Access to the messaging service, not the token of the chat itself. */
  pubnub: { token: string; tokenExpiry: Instant; channels: ChatroomChannel[] };
  unreadMessageCount: number;
  unavailableUserIds: string[];
  hideMessagesByBlockedUsers?: boolean;
}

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

/** The emoji with which a quest chat's messages can be answered, in the order in which they are offered. */
export const ChatReaction = {
  Heart: '\u2764\uFE0F',
  Laugh: '😂',
  Wow: '😮',
  Fire: '🔥',
  Sad: '😢',
} as const;
export type ChatReaction = (typeof ChatReaction)[keyof typeof ChatReaction];
