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
  });
}
