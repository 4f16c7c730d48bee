import { findFirstUnread, getPages } from '@/features/chat/questChat/QuestChatSession';
import { questChatActions } from './questChatActions';
import { useQuestChat } from './useQuestChat';

/** The messages of a team's open chat, or the replies to one of them, as props for a list. */
export function useQuestChatMessages(teamId: string, parentId?: string) {
  const { messages, hasHistory, hasFailed, nextCursor } = useQuestChat(teamId, (chat) =>
    getPages(chat, parentId),
  );
  const readOlder = () => questChatActions(teamId).readOlder(parentId);
  return {
    messages,
    isEnded: hasHistory && nextCursor === undefined,
    onEndReached: () => void readOlder(),
    onRetry: hasFailed ? readOlder : undefined,
  };
}

/** `firstUnread` is the index of the first message that was unread when the chat was opened, or -1. */
export const useQuestChatUnread = (teamId: string) => ({
  firstUnread: useQuestChat(teamId, findFirstUnread),
  unreadCount: useQuestChat(teamId, ({ opening }) => opening?.unreadCount ?? 0),
});
