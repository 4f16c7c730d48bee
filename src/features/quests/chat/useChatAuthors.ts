import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { useUsersQuery } from '@/data/users/usersById';

/** Loads the authors of the messages and of the replies to them. */
export function useChatAuthors(messages: readonly ChatroomMessageRecord[]) {
  const userIds = new Set(
    messages
      .filter(({ customMessageType }) => customMessageType !== 'system')
      .flatMap(({ authorId, replyUserIds = [] }) => [authorId, ...replyUserIds]),
  );
  return useUsersQuery({ userIds: [...userIds].sort((a, b) => a.localeCompare(b)) });
}
