import { memo } from 'react';
import { isStudioEventLog } from '@/features/studio/engine/public/chatLog';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';
import type { ChatListItemProps } from './ChatListItemProps';
import { ChatLogItem } from './ChatLogItem';
import { ChatMessage } from './ChatMessage';

/** A row of the studio's chat; what has no row takes no space. */
export const ChatListItem = memo(function ChatListItem(props: ChatListItemProps) {
  const { event } = props;
  if (event.customMessageType === StudioMessageType.Message) return <ChatMessage {...props} />;
  return isStudioEventLog(event) ? <ChatLogItem event={event} /> : null;
});
