import { useEffect, useRef } from 'react';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { serverNow } from '@/base/serverTime';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useMe } from '@/data/users/MeContext';
import { getUnixFromPubnub } from '@/format/dates';
import { announce } from '@/platform/announcements/announce';
import type { Timetoken } from '@/platform/messaging/Messaging';
import { getSpokenMessage } from './messageText';

/** When more than this arrive at once, only their number is announced. */
const MOST_AT_ONCE = 3;

interface Line {
  id: string;
  timetoken: Timetoken;
  authorId?: string;
  /** Absent for what isn't announced, or can't be yet. */
  text?: string;
}

/** A sender's name may load after the message. */
export const getLoungeLine = (message: LoungeMessageRecord): Line => ({
  id: message.id,
  timetoken: message.timeToken || message.timeCreated,
  authorId: message.uid,
  text: message.isSenderPending ? undefined : getSpokenMessage(message, message),
});

/** Announces what others write in a chat while it is open. `messages` begin with the newest. */
export function useReadOut<Message>(
  messages: readonly Message[],
  toLine: (message: Message) => Line,
  isShown = true,
): void {
  const { uid } = useMe().me;
  const isOpen = useScreenFocus() && isShown;
  const openedAt = useRef(0);
  const announced = useRef(new Set<string>());
  useEffect(() => {
    if (isOpen) openedAt.current = serverNow();
  }, [isOpen]);

  // Runs after every render, because names may load later than their messages.
  useEffect(() => {
    if (!isOpen) return;
    const texts: string[] = [];
    for (const message of messages) {
      const { id, timetoken, authorId, text } = toLine(message);
      if (authorId === uid) continue;
      if (getUnixFromPubnub(timetoken).getTime() < openedAt.current) break;
      if (!text || announced.current.has(id)) continue;
      announced.current.add(id);
      texts.unshift(text);
    }
    if (texts.length > MOST_AT_ONCE) announce(`${texts.length} new messages`);
    else for (const text of texts) announce(text);
  });
}
