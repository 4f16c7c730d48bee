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

/** Whether the reactions differ only in the user's own like. */
export function changesOwnLike({ before, after, uid }: Pick<Write, 'before' | 'after' | 'uid'>): boolean {
  const [old, now] = [reactionsOf(before), reactionsOf(after)];
  const ofOthers = (likes: ReactionEntry[]) => likes.filter(({ uuid }) => uuid !== uid);
  return (
    now.like.length - ofOthers(now.like).length <= 1 &&
    isEqual({ ...old, like: ofOthers(old.like) }, { ...now, like: ofOthers(now.like) })
  );
}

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
  const removed = { ...reactionsOf(before), remove: reactionsOf(after).remove };
  return (
    changed.every((field) => field === 'reactions' || field === 'isRemoved') &&
    after.isRemoved === true &&
    isEqual(removed, reactionsOf(after)) &&
    (before.uid === uid || isGroupAdmin(store, groupId, uid))
  );
}

/** Members reply to existing messages in their own name. Only the author and administrators remove a reply. */
export function mayWriteGroupReply({ store, uid, ids, before, after, changed }: Write): boolean {
  const [groupId = '', messageId] = ids;
  if (!after || !isInside(store, `groups/${groupId}`, uid)) return false;
  if (!before) {
    const message = store.get(`groups/${groupId}/group_messages/${messageId}`);
    return (
      message !== undefined &&
      !message.isRemoved &&
      after.authorId === uid &&
      after.isRemoved === false &&
      after.isAdmin === isGroupAdmin(store, groupId, uid)
    );
  }
  return (
    changed.every((field) => field === 'isRemoved') &&
    (changed.length === 0 || after.isRemoved === true) &&
    (before.authorId === uid || isGroupAdmin(store, groupId, uid))
  );
}
