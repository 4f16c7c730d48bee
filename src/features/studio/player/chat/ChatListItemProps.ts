import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import type { MessageAction } from '@/platform/messaging/Messaging';

export interface ChatListItemProps {
  event: StudioEvent;
  studioId: string;
  reactions?: readonly MessageAction[];
  canLike: boolean;
  isSelected: boolean;
  onPress?: (event: StudioEvent) => void;
  onLongPress: (event: StudioEvent) => void;
}
