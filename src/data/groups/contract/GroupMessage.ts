import type { LoungeMessageType } from '@/data/contract/HighlightRecord';
import { getUnixFromPubnub } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';

/** A message published on a group's channel, "group.{id}". */
export interface GroupMessage {
  type: 'MESSAGE_GLOBAL';
  messageType: LoungeMessageType;
  body: string;
  /** Identifies this publication. */
  id: string;
  /** Id of the document that stores the message. */
  firestoreId: string;
  isHighlight: boolean;
  uid: string;
  name: string;
  avatarUrl: string;
}

/** A text message, unless the fields say otherwise. Its document has the same id. */
export const makeGroupMessage = (
  fields: Pick<GroupMessage, 'id' | 'body' | 'uid' | 'name'> & Partial<GroupMessage>,
): GroupMessage => ({
  type: 'MESSAGE_GLOBAL',
  messageType: 'TEXT',
  firestoreId: fields.id,
  isHighlight: false,
  avatarUrl: '',
  ...fields,
});

interface SenderMarks {
  isTeacher?: boolean;
  isFellow?: boolean;
}

/**
 * The published message as it is stored. It takes its time from the channel, since the sender's clock may be
 * wrong.
 */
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

/** The messaging service accepts at most 64 bytes for a signal. */
const MOST_SIGNAL_BYTES = 64;

export interface TypingSignal {
  /** The sender's name, shortened if necessary. */
  publisher: string;
  messageType: 'TYPING_START' | 'TYPING_STOP';
}

const sizeOf = (signal: TypingSignal) => new TextEncoder().encode(JSON.stringify(signal)).length;

export function makeTypingSignal(name: string, messageType: TypingSignal['messageType']): TypingSignal {
  const letters = [...name];
  while (sizeOf({ publisher: letters.join(''), messageType }) > MOST_SIGNAL_BYTES) letters.pop();
  return { publisher: letters.join('').trim(), messageType };
}
