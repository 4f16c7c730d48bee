import { isStudioEventLog } from '@/features/studio/engine/public/chatLog';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';

/** Hides the channel's other events, and log lines of an earlier studio. */
export const isShownInChat = (event: StudioEvent, studioId: string): boolean =>
  isStudioEventLog(event)
    ? event.message.studioId === studioId
    : event.customMessageType === StudioMessageType.Message;

/** Keeps the newest copy of each message. */
export function withoutRepeats(messages: readonly StudioEvent[]): StudioEvent[] {
  const seen = new Set<string>();
  return messages.filter(({ timetoken }) => !seen.has(timetoken) && seen.add(timetoken));
}
