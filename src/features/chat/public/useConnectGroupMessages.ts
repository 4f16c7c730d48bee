import { getGroupChannel } from '@/data/groups/groupMessages';
import { findGroupChat } from '@/features/chat/groupChat/GroupChat';
import { useChatroom } from './useChatroomStore';

/** Reloads a message of a group's chat, if that is open. */
export const refreshGroupMessage = (groupId: string, messageId: string): void =>
  void findGroupChat(getGroupChannel(groupId))?.refresh(messageId);

/** The history of a group's open chat, as props for a list. */
export function useConnectGroupMessages(groupId: string) {
  const hasFailed = useChatroom(groupId, (chat) => chat.hasFailed);
  const readOlder = () => void findGroupChat(getGroupChannel(groupId))?.readOlder();
  return {
    /** Until then, it is unknown whether the chat is empty. */
    isEndedMessages: useChatroom(groupId, ({ isEnded }) => isEnded),
    onEndReachedMessages: readOlder,
    onRetry: hasFailed ? readOlder : undefined,
  };
}
