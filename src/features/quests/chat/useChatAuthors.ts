import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { useUsersQuery } from '@/data/users/usersById';

/** Everybody who has written or answered one of these messages. */
export function useChatAuthors(messages: readonly ChatroomMessageRecord[]) {
  const userIds = new Set(
    messages
      .filter(({ customMessageType }) => customMessageType !== 'system')
      .flatMap(({ authorId, replyUserIds = [] }) => [authorId, ...replyUserIds]),
  );
  return useUsersQuery({ userIds: [...userIds].sort((a, b) => a.localeCompare(b)) });
}
