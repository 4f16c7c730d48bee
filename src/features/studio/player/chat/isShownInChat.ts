import { isStudioEventLog } from '@/features/studio/engine/public/chatLog';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';

/** Hides the channel's other events, log lines of an earlier studio, and what blocked listeners have said before. */
export function isShownInChat(event: StudioEvent, studioId: string, blocklist: readonly string[]): boolean {
  const { publisher, customMessageType, message } = event;
  if (blocklist.includes(String(publisher ?? message.uid))) return false;
  return isStudioEventLog(event)
    ? event.message.studioId === studioId
    : customMessageType === StudioMessageType.Message;
}

/** Keeps the newest copy of each message. */
export function withoutRepeats(messages: readonly StudioEvent[]): StudioEvent[] {
  const seen = new Set<string>();
  return messages.filter(({ timetoken }) => !seen.has(timetoken) && seen.add(timetoken));
}
