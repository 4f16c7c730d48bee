import { dbAdd, type WriteOutcome } from '@/base/dbUpdate';
import { serverNow } from '@/base/serverTime';
import type { LoungeMessageRecord, LoungeMessageType } from '@/data/contract/HighlightRecord';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { toTimetoken } from '@/format/dates';
import { randomUuid } from '@/platform/device/randomUuid';
import { useThreadStore } from './useThreadStore';

/** A reply as it is stored below the message that it answers. */
interface ThreadReplyRecord {
  timeCreated: Date;
  body: string;
  authorId: string;
  authorName: string;
  authorAvatarUrl: string;
  isTeacher: boolean;
  /** Only in groups. */
  isAdmin?: boolean;
  isRemoved: boolean;
  messageType: LoungeMessageType;
  type: 'MESSAGE_GLOBAL';
  reactions: { like: []; remove: [] };
}

interface Reply {
  threadId: string;
  /** Path of the answered message's document. */
  headPath: string;
  /** Makes sure that this document exists. The reply is stored only if it resolves to "written". */
  prepareHead: () => Promise<WriteOutcome>;
  me: MeRecord;
  body: string;
  messageType: LoungeMessageType;
  isAdmin?: boolean;
}

/** Optimistic update: the reply shows in its open thread at once, and disappears if it can't be stored. */
export async function sendReply(reply: Reply): Promise<WriteOutcome> {
  const { threadId, headPath, prepareHead, me, body, messageType, isAdmin } = reply;
  const { uid, name, avatarUrl = '', createdAt, isTeacher, isFellow } = me;
  const id = randomUuid();
  const timeCreated = new Date(serverNow());
  const content = { type: 'MESSAGE_GLOBAL', messageType, body } as const;

  const row: LoungeMessageRecord = {
    ...content,
    id,
    firestoreId: threadId,
    isReply: true,
    isAdmin,
    isHighlight: false,
    uid,
    name,
    avatarUrl,
    createdAt,
    isTeacher,
    isFellow,
    timeCreated: toTimetoken(timeCreated),
    timeToken: '',
    reactions: { like: [], remove: [], reply: [] },
    replyCount: 0,
    replies: [],
  };
  const { addReplies, updateThread } = useThreadStore.getState();
  addReplies(threadId, [row]);
  useThreadStore.setState(({ inFlight }) => ({ inFlight: [...inFlight, row] }));

  const stored: ThreadReplyRecord = {
    ...content,
    timeCreated,
    authorId: uid,
    authorName: name,
    authorAvatarUrl: avatarUrl,
    isTeacher,
    ...(isAdmin !== undefined && { isAdmin }),
    isRemoved: false,
    reactions: { like: [], remove: [] },
  };
  const head = await prepareHead();
  const outcome =
    head === 'written'
      ? await dbAdd(`${headPath}/thread_replies/${id}`, { ...stored }, { isLasting: true })
      : head;
  useThreadStore.setState(({ inFlight }) => ({ inFlight: inFlight.filter((other) => other.id !== id) }));
  if (outcome !== 'written') {
    updateThread(threadId, ({ replies }) => ({ replies: replies.filter((other) => other.id !== id) }));
  }
  return outcome;
}
