import { toGroupDocument } from '@/data/groups/contract/GroupRecord';
import type { DocumentStore } from '../database/DocumentStore';
import type { Write } from '../database/Write';

/** The fields of a group that its administrators may change. */
export const GROUP_FIELDS: readonly string[] = Object.keys(toGroupDocument({ name: '', description: '' }));

const OWN_CHOICES = ['isAlert', 'isStar', 'hideActivity'];

export const isGroupAdmin = (store: DocumentStore, groupId: string, uid: string): boolean =>
  store.get(`groups/${groupId}/group_members/${uid}`)?.isAdmin === true;

/** Anybody can create a group. Its administrators change it, and only its founder deletes it. */
export function mayWriteGroup({ store, uid, ids, before, after, changed }: Write): boolean {
  const [groupId = ''] = ids;
  if (!after || !String(after.name ?? '').trim()) return false;
  // A deletion whose answer was lost is sent again.
  if (before?.isDeleted) return changed.length === 0;
  if (!before) return after.authorId === uid && changed.every((field) => isFormField(field, ['authorId']));
  if (changed.includes('isDeleted')) {
    return before.authorId === uid && after.isDeleted === true && changed.length === 1;
  }
  return isGroupAdmin(store, groupId, uid) && changed.every((field) => isFormField(field));
}

const isFormField = (field: string, others: readonly string[] = []) =>
  GROUP_FIELDS.includes(field) || others.includes(field);

/** Members change their own preferences. The server functions decide everything else about them. */
export const mayWriteGroupMember = ({ uid, ids, before, after, changed }: Write): boolean =>
  ids[1] === uid &&
  before !== undefined &&
  after !== undefined &&
  changed.every((field) => OWN_CHOICES.includes(field) && typeof after[field] === 'boolean');

/** An invitation can only be answered once. */
export const mayAnswerGroupInvite = ({ uid, ids, before, after, changed }: Write): boolean =>
  ids[1] === uid &&
  before !== undefined &&
  changed.length <= 1 &&
  changed.every((field) => ['isAccepted', 'isDenied'].includes(field) && after?.[field] === true);
