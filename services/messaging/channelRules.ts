import { isInside } from '../access/isInside';
import type { DocumentStore } from '../database/DocumentStore';

interface ChannelRule {
  prefix: string;
  /** The collection of the documents that the channels belong to. */
  places: string;
  /** The types of messages that clients may publish. All others come from the services. */
  messages: readonly string[];
  hasSignals?: true;
  /** Whether clients may act on messages, for example like them. */
  hasActions?: true;
}

/** The first matching rule applies. A channel without one is closed to clients. */
const RULES: readonly ChannelRule[] = [
  {
    prefix: 'studio.player.',
    places: 'studios',
    messages: ['FOCUS_STUDIO', 'UNFOCUS_STUDIO', 'BREAK_STUDIO'],
  },
  { prefix: 'studio.listeners.', places: 'studios', messages: ['JOIN_CHANNEL', 'LEAVE_CHANNEL'] },
  {
    prefix: 'studio.',
    places: 'studios',
    messages: ['MESSAGE_STUDIO', 'STUDIO_FOCUS_CHANGED', 'STUDIO_BREAK_CHANGED'],
    hasActions: true,
  },
  { prefix: 'group.members.', places: 'groups', messages: [] },
  { prefix: 'group.', places: 'groups', messages: ['MESSAGE_GLOBAL'], hasSignals: true, hasActions: true },
  { prefix: 'chatroom.typing.', places: 'chatrooms', messages: [], hasSignals: true },
  { prefix: 'chatroom.', places: 'chatrooms', messages: [] },
];

const findRule = (channel: string) => RULES.find(({ prefix }) => channel.startsWith(prefix));

/** Covers subscribing, reading the history, seeing who is present, and acting on messages. */
export function mayFollow(store: DocumentStore, channel: string, uid: string): boolean {
  const rule = findRule(channel);
  return rule !== undefined && isInside(store, `${rule.places}/${channel.slice(rule.prefix.length)}`, uid);
}

export const mayPublish = (channel: string, message: unknown): boolean =>
  findRule(channel)?.messages.includes(String((message as { type?: unknown } | null)?.type)) ?? false;

export const maySignal = (channel: string): boolean => findRule(channel)?.hasSignals ?? false;

export const mayAct = (channel: string): boolean => findRule(channel)?.hasActions ?? false;
