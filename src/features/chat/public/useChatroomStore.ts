import { create } from 'zustand';
import { getGroupChannel } from '@/data/groups/groupMessages';
import { type GroupChatSession, newGroupChat } from '@/features/chat/groupChat/GroupChatSession';

/** The open group chats by channel. */
export const useChatroomStore = create<{ chats: Readonly<Partial<Record<string, GroupChatSession>>> }>(
  () => ({ chats: {} }),
);

export const useChatroom = <Part>(groupId: string, select: (chat: GroupChatSession) => Part): Part =>
  useChatroomStore(({ chats }) => select(chats[getGroupChannel(groupId)] ?? newGroupChat));
