import { makeTimeToken } from '@/features/studio/engine/makeTimeToken';
import { isString } from '@/format/values';
import { censorText } from '@/format/words';
import type { HistoryItem, MessageEvent, Timetoken } from '@/platform/messaging/Messaging';
import { StudioMessageType } from './StudioMessageType';

const ORDINARY_MESSAGE = -1;

/** Content of a message that was received or made on this device. Only `type` is guaranteed. */
interface StudioMessage {
  type: string;
  body?: string;
  [field: string]: unknown;
}

/** A message from one of a studio's channels, or one made on this device. */
export interface StudioEvent {
  /** Absent on messages made on this device. */
  publisher?: string;
  timetoken: Timetoken;
  userMetadata?: unknown;
  customMessageType: string;
  message: StudioMessage;
}

/** Anybody in a studio can publish anything, also what looks like a line that a device has written for its user. */
function readMessage(message: unknown): StudioMessage {
  const { isPrivate: _, ...known } = (message ?? {}) as StudioMessage;
  if (!isString(known.type) || known.type === StudioMessageType.EventLog) {
    throw new Error('Unknown pubnub message');
  }
  return 'body' in known ? { ...known, body: censorText(isString(known.body) ? known.body : '') } : known;
}

export function getStudioEvent(event: MessageEvent): StudioEvent {
  const message = readMessage(event.message);
  return {
    publisher: event.publisher,
    timetoken: event.timetoken,
    userMetadata: event.userMetadata,
    customMessageType: message.type,
    message,
  };
}

export function getStudioEventFromHistory(item: HistoryItem): StudioEvent {
  if (item.messageType !== ORDINARY_MESSAGE) throw new Error('Unknown pubnub message');
  const message = readMessage(item.message);
  return { publisher: item.uuid, timetoken: item.timetoken, customMessageType: message.type, message };
}

/** The optimistic copy of the user's own message, shown until the message comes back over the channel. */
export const makeDraft = (message: StudioMessage): StudioEvent => ({
  timetoken: makeTimeToken(),
  customMessageType: message.type,
  message: readMessage(message),
});
