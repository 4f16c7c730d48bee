import type { Instant } from '@/data/format/Instant';

/** The signed-in user's way into the chat of a quest team. */
export interface ChatroomAccess {
  id: string;
  token: string;
  tokenExpiry: Instant;
  permissions: { canRead: boolean; canWrite: boolean };
  isNotificationsEnabled?: boolean;
}
