import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import type { DocumentStore } from '../database/DocumentStore';
import type { Write } from '../database/Write';

export const isGroupAdmin = (store: DocumentStore, groupId: string, uid: string): boolean =>
  store.get(`groups/${groupId}/group_members/${uid}`)?.isAdmin === true;

/**
 * Anybody can create a group. Its administrators change it, and only its founder deletes it. If the founder's account
 * is gone, any administrator can.
 */
export function mayWriteGroup({ store, uid, ids, before, after, changed }: Write): boolean {
  const [groupId = ''] = ids;
  if (!after || !String(after.name ?? '').trim()) return false;
  // A deletion whose answer was lost is sent again.
  if (before?.isDeleted) return changed.length === 0;
  if (!before) return after.authorId === uid && !changed.includes('isDeleted');
  if (changed.includes('isDeleted')) {
    const mayDelete = before.authorId ? before.authorId === uid : isGroupAdmin(store, groupId, uid);
    return mayDelete && after.isDeleted === true && changed.length === 1;
  }
  return isGroupAdmin(store, groupId, uid) && changed.every((field) => field in GROUP_FIELDS);
}

/** Members change their own preferences. The server functions decide everything else about them. */
export const mayWriteGroupMember = ({ uid, ids, before, after }: Write): boolean =>
  ids[1] === uid && before !== undefined && after !== undefined;

/** An invitation can only be answered once. */
export const mayAnswerGroupInvite = ({ uid, ids, before, after, changed }: Write): boolean =>
  ids[1] === uid && before !== undefined && after !== undefined && changed.length <= 1;
