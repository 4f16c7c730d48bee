import { memo } from 'react';
import { isStudioEventLog } from '@/features/studio/engine/public/chatLog';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';
import type { ChatListItemProps } from './ChatListItemProps';
import { ChatLogItem } from './ChatLogItem';
import { ChatMessage } from './ChatMessage';

/** Renders nothing for events that aren't part of the chat. */
export const ChatListItem = memo(function ChatListItem(props: ChatListItemProps) {
  const { event } = props;
  if (event.customMessageType === StudioMessageType.Message) return <ChatMessage {...props} />;
  return isStudioEventLog(event) ? <ChatLogItem event={event} /> : null;
});
