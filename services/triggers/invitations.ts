import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { increment } from '@/platform/database/fieldOperations';
import { creditXp } from '../progress/creditXp';
import type { Services } from '../Services';
import { notify } from './notify';
import { onWritten } from './onWritten';

const XP_FOR_INVITING = 500;

/** What a newcomer's invitation brings to both sides. */
export function reactToInvitations(services: Services): void {
  const { store, clock } = services;

  const welcomeBy = (inviter: string, uid: string) => {
    const timeCreated = clock.date();
    for (const [from, to] of [
      [uid, inviter],
      [inviter, uid],
    ]) {
      const path = `users/${from}/following/${to}`;
      if (!store.get(path)) store.set(path, { timeCreated, isByInvitation: true });
    }
    store.set(`users/${inviter}/invited/${uid}`, { timeCreated });
    store.update(`users/${inviter}`, { invitedCount: increment(1) });
    creditXp(services, inviter, XP_FOR_INVITING);
    notify(services, inviter, { type: NOTIF_TYPE.invite, authorId: uid });
  };

  onWritten(services, 'users', ({ ids: [uid = ''], before, after }) => {
    const inviter = after?.invitedUser;
    if (
      typeof inviter === 'string' &&
      !before?.invitedUser &&
      inviter !== uid &&
      store.get(`users/${inviter}`)
    ) {
      welcomeBy(inviter, uid);
    }
    const group = after?.invitedGroup;
    if (typeof group === 'string' && group !== '' && group !== before?.invitedGroup) {
      joinGroup(services, uid, group);
    }
  });
}

/** The entry in the group, the one in the user's own list, and the group's count. */
function joinGroup({ store, clock }: Services, uid: string, groupId: string): void {
  const group = store.get(`groups/${groupId}`);
  const membership = `groups/${groupId}/group_members/${uid}`;
  if (
    !group ||
    group.isDeleted ||
    store.get(membership) ||
    store.get(`groups/${groupId}/group_blocked/${uid}`)
  ) {
    return;
  }
  const flags = { isAdmin: false, isStar: false };
  store.set(membership, {
    ...flags,
    isAlert: false,
    hideActivity: false,
    userType: 0,
    progressMinutes: 0,
    timeCreated: clock.date(),
  });
  store.set(`users/${uid}/user_groups/${groupId}`, { ...group, ...flags });
  store.update(`groups/${groupId}`, { memberCount: store.all(`groups/${groupId}/group_members`).length });
}
