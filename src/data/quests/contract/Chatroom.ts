import type { Instant } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';

/** The signed-in user's access to the chat of a quest team. */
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
  /** Access to the messaging service, which has a token of its own. */
  pubnub: { token: string; tokenExpiry: Instant; channels: ChatroomChannel[] };
  unreadMessageCount: number;
  unavailableUserIds: string[];
  hideMessagesByBlockedUsers?: boolean;
}

export interface ChatroomMessageRecord {
  id: string;
  timetoken: Timetoken;
  authorId: string;
  type: 'text' | 'image';
  body?: string;
  imageUrl?: string;
  /** The message that this reply answers. */
  parentId?: string;
  /** From the request that sent it, so that its author's app knows that it has arrived, even without an answer. */
  requestId?: string;
  replyCount?: number;
  replyUserIds?: string[];
  avatarUrls?: string[];
  /** The number of reactions by emoji. */
  reactionsCount?: Record<string, number>;
  reactionsSelf?: Record<string, boolean>;
  customMessageType?: 'chat' | 'system';
  /** The message was received live. Such messages never start a new day or the section of unread ones. */
  isFromPubnub?: boolean;
}

/** The reactions offered in quest chats, in this order. */
export const ChatReaction = {
  Heart: '\u2764\uFE0F',
  Laugh: '😂',
  Wow: '😮',
  Fire: '🔥',
  Sad: '😢',
} as const;
export type ChatReaction = (typeof ChatReaction)[keyof typeof ChatReaction];
