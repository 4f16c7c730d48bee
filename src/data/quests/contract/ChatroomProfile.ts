import type { Instant } from '@/data/format/Instant';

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
