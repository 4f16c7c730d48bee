import type { Publication } from '@/platform/messaging/Messaging';
import { isInside } from '../access/isInside';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredListener, StoredStudio, StoredUser } from '../records';

const LISTENERS = 'studio.listeners.';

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
  { prefix: LISTENERS, places: 'studios', messages: ['JOIN_CHANNEL', 'LEAVE_CHANNEL'] },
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

const typeOf = (message: unknown) => (message as { type?: string } | null)?.type ?? '';

export function mayPublish(
  store: DocumentStore,
  uid: string,
  { channel, message }: Pick<Publication, 'channel' | 'message'>,
): boolean {
  const type = typeOf(message);
  if (!findRule(channel)?.messages.includes(type)) return false;
  if (!channel.startsWith(LISTENERS)) return true;
  const listener = store.get<StoredListener>(`studios/${channel.slice(LISTENERS.length)}/listeners/${uid}`);
  // The app says goodbye after it has left.
  return listener !== undefined && !listener.isPreview && (type === 'LEAVE_CHANNEL' || !listener.isEnded);
}

/** Listeners say whose studio has led them here. Everybody reads that name, so it goes unless it is true. */
export function withTrueOrigin(store: DocumentStore, publication: Publication): Publication {
  const { channel, message } = publication;
  if (typeOf(message) !== 'JOIN_CHANNEL') return publication;
  const { prevPlayerUserName: claimed, ...others } = message as { prevPlayerUserName?: unknown };
  if (claimed === undefined) return publication;
  const origins = store.find<StoredStudio>({
    collection: 'studios',
    where: [['nextStudioId', '==', channel.slice(LISTENERS.length)]],
  });
  const isTrue = origins.some(
    ({ data }) => store.get<StoredUser>(`users/${data.authorId}`)?.name === claimed,
  );
  return isTrue ? publication : { ...publication, message: others };
}

export const maySignal = (channel: string): boolean => findRule(channel)?.hasSignals ?? false;

export const mayAct = (channel: string): boolean => findRule(channel)?.hasActions ?? false;
