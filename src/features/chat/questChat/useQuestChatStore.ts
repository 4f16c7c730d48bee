import { create } from 'zustand';
import type { QuestChatSession } from './QuestChatSession';

/** The open quest chats by team. */
export const useQuestChatStore = create<{ chats: Readonly<Partial<Record<string, QuestChatSession>>> }>(
  () => ({ chats: {} }),
);
