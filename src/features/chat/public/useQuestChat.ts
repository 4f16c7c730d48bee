import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { usePubNub } from '@/common/VirelPubNubProvider';
import { useMe } from '@/data/users/MeContext';
import { openQuestChat } from '@/features/chat/questChat/QuestChat';
import {
  findFirstUnread,
  getPages,
  newQuestChat,
  type QuestChatSession,
} from '@/features/chat/questChat/QuestChatSession';
import { useQuestChatStore } from '@/features/chat/questChat/useQuestChatStore';
import { questChatActions } from './questChatActions';

export const useQuestChat = <Part>(teamId: string, select: (chat: QuestChatSession) => Part): Part =>
  useQuestChatStore(({ chats }) => select(chats[teamId] ?? newQuestChat));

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

/** Keeps a team's chat open while the screen is mounted, even when covered. */
export function useConnectQuestChat(teamId: string): void {
  const queryClient = useQueryClient();
  const messaging = usePubNub();
  const { uid } = useMe().me;
  useEffect(
    () => openQuestChat(teamId, { uid, queryClient, messaging }),
    [teamId, uid, queryClient, messaging],
  );
}
