import { newQuestChat, type QuestChatSession } from '@/features/chat/questChat/QuestChatSession';
import { useQuestChatStore } from '@/features/chat/questChat/useQuestChatStore';

export const useQuestChat = <Part>(teamId: string, select: (chat: QuestChatSession) => Part): Part =>
  useQuestChatStore(({ chats }) => select(chats[teamId] ?? newQuestChat));
