import type { MessageAction } from '@/platform/messaging/Messaging';
import type { StudioEvent } from './public/StudioEvent';

/** Reactions by the timetoken of their message, newest first. */
export type StudioReactions = Readonly<Record<string, readonly MessageAction[]>>;

const KEPT_MESSAGES = 100;

type Messages = readonly StudioEvent[];

const holds = (messages: Messages, { timetoken }: StudioEvent) =>
  messages.some((message) => message.timetoken === timetoken);

/** Puts newer items, themselves newest first, before the held ones. */
export const addNewer = (held: Messages, items: Messages): Messages =>
  items[0] && !holds(held, items[0]) ? [...items, ...held] : held;

/** Puts a page of the history after the held messages; what arrived live may be on it as well. */
export function addOlder(held: Messages, page: Messages): Messages {
  const missing = page.filter((item) => !holds(held, item));
  return missing.length > 0 ? [...held, ...missing] : held;
}

export const keepNewest = (held: Messages): Messages =>
  held.length > KEPT_MESSAGES ? held.slice(0, KEPT_MESSAGES) : held;

/** The app's own reaction comes back over the channel: both stand for one action. */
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
