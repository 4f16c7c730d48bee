import type { MessageAction } from '@/platform/messaging/Messaging';
import type { StudioEvent } from '@/studio/engine/public/StudioEvent';

export interface ChatListItemProps {
  event: StudioEvent;
  studioId: string;
  /** Instrument of the studio, for the sender's profile. */
  tag?: string;
  reactions?: readonly MessageAction[];
  canLike: boolean;
  isSelected: boolean;
  onPress?: (event: StudioEvent) => void;
  onLongPress: (event: StudioEvent) => void;
}
