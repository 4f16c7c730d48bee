import { newQuestChat, type QuestChatSession } from '@/features/chat/questChat/QuestChatSession';
import { useQuestChatStore } from '@/features/chat/questChat/useQuestChatStore';

/** What the open chat of a team knows, or one part of it. */
export const useQuestChat = <Part>(teamId: string, select: (chat: QuestChatSession) => Part): Part =>
  useQuestChatStore(({ chats }) => select(chats[teamId] ?? newQuestChat));
