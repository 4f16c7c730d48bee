import type { LoungeMessageType } from '@/data/contract/HighlightRecord';
import { getUnixFromPubnub } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';

/** What is published on a group's channel, "group.{id}". */
export interface GroupMessage {
  type: 'MESSAGE_GLOBAL';
  messageType: LoungeMessageType;
  body: string;
  /** Of this publication alone. */
  id: string;
  /** The document that keeps the message. */
  firestoreId: string;
  isHighlight: boolean;
  uid: string;
  name: string;
  avatarUrl: string;
}

interface SenderMarks {
  isTeacher?: boolean;
  isFellow?: boolean;
}

/** The document that keeps a published message; its time is the channel's, whatever the sender's clock says. */
export const toStoredMessage = (
  { id: _id, ...message }: GroupMessage,
  timeToken: Timetoken,
  { isTeacher = false, isFellow = false }: SenderMarks,
) => ({
  ...message,
  isTeacher,
  isFellow,
  isRemoved: false,
  timeCreated: getUnixFromPubnub(timeToken),
  timeToken,
});

/** Signals carry no more than 64 bytes. */
const MOST_SIGNAL_BYTES = 64;

export interface TypingSignal {
  /** The name that is shown, as far as it fits. */
  publisher: string;
  messageType: 'TYPING_START' | 'TYPING_STOP';
}

const sizeOf = (signal: TypingSignal) => new TextEncoder().encode(JSON.stringify(signal)).length;

export function makeTypingSignal(name: string, messageType: TypingSignal['messageType']): TypingSignal {
  const letters = [...name];
  while (sizeOf({ publisher: letters.join(''), messageType }) > MOST_SIGNAL_BYTES) letters.pop();
  return { publisher: letters.join('').trim(), messageType };
}
