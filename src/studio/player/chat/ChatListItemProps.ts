/*
 * Describes what a chat list item gets; its handlers receive the event, so that items can share
 * one function.
 */
import type { MessageAction } from '@/platform/messaging/Messaging';
import type { StudioEvent } from '@/studio/engine/public/StudioEvent';

export interface ChatListItemProps {
  event: StudioEvent;
  studioId: string;
  reactions?: readonly MessageAction[];
  canLike: boolean;
  isSelected: boolean;
  onPress?: (event: StudioEvent) => void;
  onLongPress: (event: StudioEvent) => void;
}
