import type { ServerCursor } from '@/data/contract/replies';
import type { ChatMessagePage } from '@/data/quests/chatroom';
import type { ChatroomMessageRecord, ChatroomProfile } from '@/data/quests/contract/Chatroom';
import type { Occupancy, Timetoken } from '@/platform/messaging/Messaging';

/** The loaded messages of the chat itself, or the loaded replies to one message. */
interface MessagePages {
  /** Newest first. */
  messages: readonly ChatroomMessageRecord[];
  /** Cursor of the next older page; absent once all are loaded. */
  nextCursor?: ServerCursor;
  hasHistory: boolean;
  /** The last page failed to load. */
  hasFailed: boolean;
}

/** State of an open quest chat. */
export interface QuestChatSession {
  /** "closed": the user has no access. "removed": the user has lost it. */
  status: 'connecting' | 'connected' | 'failed' | 'closed' | 'removed';
  profile?: ChatroomProfile;
  /** The chat itself is under '', each open thread under the id of the message that it answers. */
  pages: Readonly<Record<string, MessagePages | undefined>>;
  /** Kept because a page may have been read before the removal. */
  removals: readonly Timetoken[];
  /** What was unread when the chat was opened. `seenUntil` may be unknown until older pages have loaded. */
  opening?: { unreadCount: number; newest: Timetoken; seenUntil?: Timetoken };
  typingUserIds: readonly string[];
  hereNow: Occupancy;
}

const unread: MessagePages = { messages: [], hasHistory: false, hasFailed: false };

export const newQuestChat: QuestChatSession = {
  status: 'connecting',
  pages: { '': unread },
  removals: [],
  typingUserIds: [],
  hereNow: { occupancy: 0, occupants: [] },
};

export type QuestChatInput =
  | { type: 'connected'; profile: ChatroomProfile }
  | { type: 'unreachable' }
  | { type: 'refused' }
  | { type: 'thread opened' | 'thread closed'; parentId: string }
  /**
   * `since`: no messages are missing up to here. `lastRead`: the newest message that was read on this device.
   */
  | { type: 'newest'; parentId: string; page: ChatMessagePage; since: Timetoken; lastRead: Timetoken }
  | { type: 'older'; parentId: string; page: ChatMessagePage; cursor: ServerCursor }
  | { type: 'page failed'; parentId: string }
  | { type: 'arrived'; message: ChatroomMessageRecord }
  | { type: 'removed'; timetoken: Timetoken }
  /** A reply was added or removed. */
  | { type: 'answered'; parentId: string; authorId?: string; change: 1 | -1 }
  | { type: 'reacted'; timetoken: Timetoken; emoji: string; event: 'added' | 'removed'; isMine: boolean }
  | { type: 'typing' | 'stopped typing'; userId: string }
  | { type: 'here'; hereNow: Occupancy }
  /** Without `occupancy`, the count is derived from the known occupants. */
  | { type: 'joined' | 'left'; userId: string; occupancy?: number };

export const getPages = ({ pages }: QuestChatSession, parentId = ''): MessagePages =>
  pages[parentId] ?? unread;

/** Does nothing if the thread has closed meanwhile. */
function changePages(
  session: QuestChatSession,
  parentId: string,
  change: (pages: MessagePages) => MessagePages,
): QuestChatSession {
  const held = session.pages[parentId];
  return held ? { ...session, pages: { ...session.pages, [parentId]: change(held) } } : session;
}

/** Changes a message in the chat and in every open thread. */
function changeMessage(
  session: QuestChatSession,
  isMeant: (message: ChatroomMessageRecord) => boolean,
  change: (message: ChatroomMessageRecord) => ChatroomMessageRecord,
): QuestChatSession {
  const update = (pages: MessagePages) => ({
    ...pages,
    messages: pages.messages.map((message) => (isMeant(message) ? change(message) : message)),
  });
  return Object.keys(session.pages).reduce((result, id) => changePages(result, id, update), session);
}

/**
 * The newest page replaces the messages that it covers, and all older ones too if there is a gap in between.
 */
function mergeNewest(held: MessagePages, page: ChatMessagePage, since: Timetoken): MessagePages {
  const { messages, nextCursor } = page;
  const newest = messages[0]?.timetoken ?? '';
  const oldest = messages.at(-1)?.timetoken ?? '';
  const isComplete = nextCursor === undefined;
  const isJoined = held.hasHistory && !isComplete && oldest <= since;
  const live = new Set(held.messages.filter(({ isFromPubnub }) => isFromPubnub).map(({ id }) => id));
  return {
    messages: [
      // These arrived while the page was loading.
      ...held.messages.filter(({ timetoken }) => timetoken > newest && timetoken > since),
      ...messages.map((message) => (live.has(message.id) ? { ...message, isFromPubnub: true } : message)),
      ...(isJoined ? held.messages.filter(({ timetoken }) => timetoken < oldest) : []),
    ],
    nextCursor: isJoined ? held.nextCursor : nextCursor,
    hasHistory: true,
    hasFailed: false,
  };
}

function mergeOlder(held: MessagePages, page: ChatMessagePage, cursor: ServerCursor): MessagePages {
  // A newer page has replaced the messages that this one would continue.
  if (held.nextCursor !== cursor) return held;
  const known = new Set(held.messages.map(({ id }) => id));
  return {
    ...held,
    messages: [...held.messages, ...page.messages.filter(({ id }) => !known.has(id))],
    nextCursor: page.nextCursor,
    hasFailed: false,
  };
}

function withoutRemoved(session: QuestChatSession, parentId: string): QuestChatSession {
  return changePages(session, parentId, (pages) => ({
    ...pages,
    messages: pages.messages.filter(({ timetoken }) => !session.removals.includes(timetoken)),
  }));
}

/** A device that hasn't opened the chat before has no `lastRead` and relies on the unread count. */
function findSeenUntil(session: QuestChatSession): QuestChatSession {
  const { opening } = session;
  if (!opening || opening.seenUntil !== undefined) return session;
  const { messages, nextCursor } = getPages(session);
  const atOpening = messages.filter(({ timetoken }) => timetoken <= opening.newest);
  const seenUntil = atOpening[opening.unreadCount]?.timetoken ?? (nextCursor === undefined ? '' : undefined);
  return { ...session, opening: { ...opening, seenUntil } };
}

/** Index of the first message that was unread on opening; -1 if there is none or it isn't loaded yet. */
export function findFirstUnread(session: QuestChatSession): number {
  const { opening } = session;
  const { messages, nextCursor } = getPages(session);
  if (!opening?.unreadCount || opening.seenUntil === undefined) return -1;
  const { newest, seenUntil } = opening;
  const index = messages.findLastIndex(({ timetoken }) => timetoken > seenUntil && timetoken <= newest);
  const isFirst = index < messages.length - 1 || nextCursor === undefined;
  return isFirst ? index : -1;
}

function arrive(pages: MessagePages, message: ChatroomMessageRecord): MessagePages {
  const index = pages.messages.findIndex(({ timetoken }) => timetoken <= message.timetoken);
  if (pages.messages[index]?.id === message.id) return pages;
  const place = index === -1 ? pages.messages.length : index;
  return { ...pages, messages: pages.messages.toSpliced(place, 0, message) };
}

/** The user's own reaction counts once, even if it is reported twice. */
function react(
  message: ChatroomMessageRecord,
  { emoji, event, isMine }: QuestChatInput & { type: 'reacted' },
): ChatroomMessageRecord {
  const { reactionsCount = {}, reactionsSelf = {} } = message;
  const isAdded = event === 'added';
  if (isMine && Boolean(reactionsSelf[emoji]) === isAdded) return message;
  const count = Math.max((reactionsCount[emoji] ?? 0) + (isAdded ? 1 : -1), 0);
  return {
    ...message,
    reactionsCount: { ...reactionsCount, [emoji]: count },
    reactionsSelf: isMine ? { ...reactionsSelf, [emoji]: isAdded } : reactionsSelf,
  };
}

export function advanceQuestChat(session: QuestChatSession, input: QuestChatInput): QuestChatSession {
  switch (input.type) {
    case 'connected':
      return { ...session, status: 'connected', profile: input.profile };
    case 'unreachable':
      return session.status === 'connected' ? session : { ...session, status: 'failed' };
    case 'refused':
      return { ...session, status: session.profile ? 'removed' : 'closed' };
    case 'thread opened':
      return { ...session, pages: { ...session.pages, [input.parentId]: unread } };
    case 'thread closed': {
      const { [input.parentId]: _closed, ...pages } = session.pages;
      return { ...session, pages };
    }
    case 'newest': {
      const { parentId, page, since, lastRead } = input;
      const read = changePages(session, parentId, (held) => mergeNewest(held, page, since));
      const opening = {
        unreadCount: page.unreadMessageCount,
        newest: page.messages[0]?.timetoken ?? '',
        seenUntil: lastRead || undefined,
      };
      return findSeenUntil({
        ...withoutRemoved(read, parentId),
        opening: session.opening ?? (parentId === '' ? opening : undefined),
      });
    }
    case 'older': {
      const { parentId, page, cursor } = input;
      const read = changePages(session, parentId, (held) => mergeOlder(held, page, cursor));
      return findSeenUntil(withoutRemoved(read, parentId));
    }
    case 'page failed':
      return changePages(session, input.parentId, (held) => ({ ...held, hasFailed: true }));
    case 'arrived': {
      const { parentId = '' } = input.message;
      return changePages(session, parentId, (held) => arrive(held, input.message));
    }
    case 'removed': {
      const removed = { ...session, removals: [...session.removals, input.timetoken] };
      return Object.keys(session.pages).reduce(withoutRemoved, removed);
    }
    case 'answered': {
      const { parentId, authorId, change } = input;
      return changeMessage(
        session,
        ({ id }) => id === parentId,
        ({ replyCount = 0, replyUserIds = [], ...message }) => ({
          ...message,
          replyCount: Math.max(replyCount + change, 0),
          replyUserIds: authorId ? [...new Set([...replyUserIds, authorId])] : replyUserIds,
        }),
      );
    }
    case 'reacted':
      return changeMessage(
        session,
        ({ timetoken }) => timetoken === input.timetoken,
        (message) => react(message, input),
      );
    case 'typing':
      return { ...session, typingUserIds: [...new Set([...session.typingUserIds, input.userId])] };
    case 'stopped typing':
      return { ...session, typingUserIds: session.typingUserIds.filter((id) => id !== input.userId) };
    case 'here':
      return { ...session, hereNow: input.hereNow };
    case 'joined':
    case 'left': {
      const { userId, occupancy } = input;
      const before = session.hereNow;
      const others = before.occupants.filter((id) => id !== userId);
      const occupants = input.type === 'joined' ? [...others, userId] : others;
      const change = occupants.length - before.occupants.length;
      return { ...session, hereNow: { occupancy: occupancy ?? before.occupancy + change, occupants } };
    }
  }
}
