import type { QueryClient } from '@tanstack/react-query';
import type { MessagingClient } from '@/platform/messaging/Messaging';

/** What a chat needs from the app, for one signed-in user. */
export interface ChatHost {
  uid: string;
  queryClient: QueryClient;
  messaging: MessagingClient;
}
