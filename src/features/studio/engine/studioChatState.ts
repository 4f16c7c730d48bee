import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import type { MessageAction } from '@/platform/messaging/Messaging';

/** Reactions by the timetoken of their message, newest first. */
export type StudioReactions = Readonly<Record<string, readonly MessageAction[]>>;

const KEPT_MESSAGES = 100;

type Messages = readonly StudioEvent[];

const isSame = (a: StudioEvent, b: StudioEvent) => a.timetoken === b.timetoken && a.publisher === b.publisher;

const byAge = (a: StudioEvent, b: StudioEvent) =>
  Number(a.timetoken < b.timetoken) - Number(a.timetoken > b.timetoken);

/** Whether `held` is the optimistic copy of `sent`. */
const isDraftOf = (held: StudioEvent, sent: StudioEvent) =>
  held.publisher === undefined &&
  held.message.id !== undefined &&
  held.message.id === sent.message.id &&
  held.message.uid === sent.publisher;

/** Sorts the newest first and drops duplicates, whether messages arrive live, late or with a page of the history. */
export function addToChat(held: Messages, items: Messages): Messages {
  const missing = items.filter((item) => !held.some((message) => isSame(message, item)));
  if (missing.length === 0) return held;
  const others = held.filter((message) => !missing.some((item) => isDraftOf(message, item)));
  return [...missing, ...others].sort(byAge);
}

export const keepNewest = (held: Messages): Messages =>
  held.length > KEPT_MESSAGES ? held.slice(0, KEPT_MESSAGES) : held;

/** The user's own reaction also comes back over the channel, and must not be counted twice. */
export function upsertReaction(reactions: StudioReactions, action: MessageAction): StudioReactions {
  const held = reactions[action.messageTimetoken] ?? [];
  const isHeld = held.some(({ actionTimetoken }) => actionTimetoken === action.actionTimetoken);
  return {
    ...reactions,
    [action.messageTimetoken]: isHeld
      ? held.map((other) => (other.actionTimetoken === action.actionTimetoken ? action : other))
      : [action, ...held],
  };
}

export const deleteReaction = (
  reactions: StudioReactions,
  { messageTimetoken, actionTimetoken }: MessageAction,
): StudioReactions => ({
  ...reactions,
  [messageTimetoken]: (reactions[messageTimetoken] ?? []).filter(
    (other) => other.actionTimetoken !== actionTimetoken,
  ),
});
