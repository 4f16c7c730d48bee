import type { ReactionEntry, Reactions } from '@/data/contract/HighlightRecord';
import type { GroupMessage } from '@/data/groups/contract/GroupMessage';
import { getUnixFromPubnub } from '@/format/dates';
import type { DocumentData } from '@/platform/database/Database';
import { isEqual } from '../database/compareValues';
import type { DocumentStore } from '../database/DocumentStore';
import type { Write } from '../database/Write';
import type { StoredMessage } from '../messaging/Channels';
import { isGroupAdmin } from './groups';
import { isInside } from './isInside';

const reactionsOf = (data: DocumentData | undefined): Reactions => ({
  like: [],
  remove: [],
  reply: [],
  ...(data?.reactions as Partial<Reactions> | undefined),
});

type Change = Pick<Write, 'before' | 'after' | 'uid'>;

const ENTRY_FIELDS = ['uuid', 'actionTimetoken', 'value'];

/** Whether there is at most one entry, which is the user's own. Everybody loads it, so it holds nothing else. */
const isOwnEntry = (entries: readonly ReactionEntry[], uid: string): boolean =>
  entries.length <= 1 &&
  entries.every(
    (entry) => entry.uuid === uid && Object.keys(entry).every((field) => ENTRY_FIELDS.includes(field)),
  );

/** Whether the reactions differ only in the user's own like. */
export function changesOwnLike({ before, after, uid }: Change): boolean {
  const [old, now] = [reactionsOf(before), reactionsOf(after)];
  const ofOthers = (likes: ReactionEntry[]) => likes.filter(({ uuid }) => uuid !== uid);
  const own = now.like.filter(({ uuid }) => uuid === uid);
  return (
    isOwnEntry(own, uid) &&
    isEqual({ ...old, like: ofOthers(old.like) }, { ...now, like: ofOthers(now.like) })
  );
}

/** Whether the reactions differ only in a note that the user has removed the message. */
function notesOwnRemoval({ before, after, uid }: Change): boolean {
  const [old, now] = [reactionsOf(before), reactionsOf(after)];
  const added = now.remove.slice(old.remove.length);
  return isOwnEntry(added, uid) && isEqual({ ...old, remove: [...old.remove, ...added] }, now);
}

/** Whether a new reply is in the user's own name, without a mark or likes that only others could give it. */
export const isOwnReply = (write: Change): boolean =>
  write.after?.authorId === write.uid &&
  write.after.isRemoved === false &&
  !write.after.isHighlight &&
  changesOwnLike(write);

type Said = StoredMessage & { message: Partial<GroupMessage> };

/** Very old messages don't name their document. */
const getDocumentId = ({ message }: Said, timetoken: string) =>
  message.firestoreId || message.id || timetoken;

/**
 * Checks that the document matches a message sent on the channel. Its id belongs to the member who published it first.
 * Otherwise, others could put a message of their own in its place.
 */
function wasSaid(store: DocumentStore, groupId: string, stored: DocumentData): boolean {
  const { uid, timeCreated, firestoreId } = stored;
  const timetoken = String(stored.timeToken);
  const channel = `channels/group.${groupId}/messages`;
  const said = store.get<Said>(`${channel}/${timetoken}`);
  const isTaken = () =>
    store
      .all<Said>(channel)
      .some(({ id, data }) => id < timetoken && data.uuid !== uid && getDocumentId(data, id) === firestoreId);
  return (
    said !== undefined &&
    said.uuid === uid &&
    firestoreId === getDocumentId(said, timetoken) &&
    isEqual(timeCreated, getUnixFromPubnub(timetoken)) &&
    !isTaken()
  );
}

/**
 * Members store their own messages, and those of others whose document is still missing when somebody first
 * replies. All members can like a message. Only its author and administrators remove it.
 */
export function mayWriteGroupMessage({ store, uid, ids, before, after, changed }: Write): boolean {
  const [groupId = '', messageId] = ids;
  if (!after || !isInside(store, `groups/${groupId}`, uid)) return false;
  if (!before) {
    return (
      wasSaid(store, groupId, after) &&
      after.firestoreId === messageId &&
      after.isRemoved === false &&
      (!after.isHighlight || (after.uid === uid && isGroupAdmin(store, groupId, uid))) &&
      !changed.some((field) => ['reactions', 'isAdmin'].includes(field))
    );
  }
  if (changed.every((field) => field === 'reactions') && changesOwnLike({ before, after, uid })) return true;
  return (
    changed.every((field) => field === 'reactions' || field === 'isRemoved') &&
    after.isRemoved === true &&
    notesOwnRemoval({ before, after, uid }) &&
    (before.uid === uid || isGroupAdmin(store, groupId, uid))
  );
}

/** Members reply to existing messages in their own name. Only the author and administrators remove a reply. */
export function mayWriteGroupReply(write: Write): boolean {
  const { store, uid, ids, before, after, changed } = write;
  const [groupId = '', messageId] = ids;
  if (!after || !isInside(store, `groups/${groupId}`, uid)) return false;
  if (!before) {
    const message = store.get(`groups/${groupId}/group_messages/${messageId}`);
    return (
      message !== undefined &&
      !message.isRemoved &&
      isOwnReply(write) &&
      after.isAdmin === isGroupAdmin(store, groupId, uid)
    );
  }
  return (
    changed.every((field) => field === 'isRemoved') &&
    (changed.length === 0 || after.isRemoved === true) &&
    (before.authorId === uid || isGroupAdmin(store, groupId, uid))
  );
}
