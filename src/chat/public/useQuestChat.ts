import { newQuestChat, type QuestChatSession } from '../questChat/QuestChatSession';
import { useQuestChatStore } from '../questChat/useQuestChatStore';

/** What the open chat of a team knows, or one part of it. */
export const useQuestChat = <Part>(teamId: string, select: (chat: QuestChatSession) => Part): Part =>
  useQuestChatStore(({ chats }) => select(chats[teamId] ?? newQuestChat));
