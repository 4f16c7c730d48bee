import { isStudioEventLog } from '@/features/studio/engine/public/chatLog';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';

/** The channel also carries events that nobody reads; lines of an earlier studio belong there. */
export const isShownInChat = (event: StudioEvent, studioId: string): boolean =>
  isStudioEventLog(event)
    ? event.message.studioId === studioId
    : event.customMessageType === StudioMessageType.Message;

/** The newest copy of each message stays. */
export function withoutRepeats(messages: readonly StudioEvent[]): StudioEvent[] {
  const seen = new Set<string>();
  return messages.filter(({ timetoken }) => !seen.has(timetoken) && seen.add(timetoken));
}
