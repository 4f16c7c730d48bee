import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { deleteField } from '@/platform/database/fieldOperations';
import { isGroupAdmin } from '../access/groups';
import { getStanding, joinGroup, leaveGroup, withdrawInvite } from '../groups/membership';
import type { Services } from '../Services';
import { notify } from './notify';
import { onWritten } from './onWritten';

const SHOWN_FIELDS = Object.keys(GROUP_FIELDS);

/** Adds the founder to a new group, updates the members' copies of a group, and carries out answers to invitations. */
export function reactToGroups(services: Services): void {
  const { store, clock } = services;

  onWritten(services, 'groups', ({ ids: [groupId = ''], before, after }) => {
    if (!after) return;
    if (!before) {
      store.update(`groups/${groupId}`, { timeCreated: clock.date(), isDeleted: false });
      joinGroup(services, groupId, String(after.authorId), { isFounder: true });
    } else if (after.isDeleted && !before.isDeleted) {
      for (const list of ['group_invites', 'group_members']) {
        for (const { id } of store.all(`groups/${groupId}/${list}`)) leaveGroup(services, groupId, id);
      }
    } else if (SHOWN_FIELDS.some((field) => after[field] !== before[field])) {
      const copied = Object.fromEntries(SHOWN_FIELDS.map((field) => [field, after[field] ?? '']));
      for (const { id } of store.all(`groups/${groupId}/group_members`)) {
        store.set(`users/${id}/user_groups/${groupId}`, copied, { merge: true });
      }
    }
  });

  onWritten(services, 'groups/*/group_members', ({ ids: [groupId, uid], before, after }) => {
    if (!before || !after || (before.isStar === after.isStar && before.isAdmin === after.isAdmin)) return;
    const { isStar = false, isAdmin = false } = after;
    store.set(`users/${uid}/user_groups/${groupId}`, { isStar, isAdmin }, { merge: true });
  });

  onWritten(services, 'groups/*/group_invites', ({ ids: [groupId = '', uid = ''], before, after }) => {
    if (!before || !after) return;
    if (after.isDenied) withdrawInvite(services, groupId, uid);
    if (!after.isAccepted) return;
    joinGroup(services, groupId, uid);
    notify(services, String(after.invitedBy), {
      type: NOTIF_TYPE.groupAccept,
      authorId: uid,
      itemId: groupId,
      groupName: String(store.get(`groups/${groupId}`)?.name ?? ''),
      hasAction: true,
    });
  });

  /** A link opens a private group only if one of its administrators has shared it: nobody else may invite. */
  const joinByLink = (uid: string, groupId: string, sharer: unknown) => {
    const { isRemoved, isInvited } = getStanding(services, groupId, uid);
    const isOpen =
      store.get(`groups/${groupId}`)?.isPublic === true ||
      (typeof sharer === 'string' && sharer !== '' && isGroupAdmin(store, groupId, sharer));
    if (isInvited || (isOpen && !isRemoved)) joinGroup(services, groupId, uid);
  };

  onWritten(services, 'users', ({ ids: [uid = ''], after }) => {
    const { invitedGroup, invitedGroupFromUserId } = after ?? {};
    if (typeof invitedGroup !== 'string' || invitedGroup === '') return;
    joinByLink(uid, invitedGroup, invitedGroupFromUserId);
    // Tells the app that this is decided, and lets the same link work again after leaving.
    store.update(`users/${uid}`, { invitedGroup: deleteField(), invitedGroupFromUserId: deleteField() });
  });
}
