import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { NewUserCutoffDays } from '@/data/users/contract/joinDay';
import { DAY } from '@/format/durations';
import { increment } from '@/platform/database/fieldOperations';
import { isBlockBetween, isMember } from '../access/relations';
import { creditXp } from '../progress/creditXp';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { notify } from './notify';
import { onWritten } from './onWritten';

const XP_FOR_INVITING = 500;

/** When an invited newcomer arrives, both people follow each other, and the inviter gets XP. */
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

  /**
   * The newcomer alone writes this field, yet it makes both people friends. So it only counts early on, and
   * never if one has blocked the other.
   */
  const mayBeInvited = (uid: string, inviter: string) => {
    const { createdAt } = store.get<StoredUser>(`users/${uid}`) ?? {};
    const isNew = createdAt !== undefined && clock.now() - createdAt.getTime() < NewUserCutoffDays * DAY;
    return inviter !== uid && isNew && isMember(store, inviter) && !isBlockBetween(store, uid, inviter);
  };

  onWritten(services, 'users', ({ ids: [uid = ''], before, after }) => {
    const inviter = after?.invitedUser;
    if (typeof inviter !== 'string' || !inviter || before?.invitedUser) return;
    if (mayBeInvited(uid, inviter)) welcomeBy(inviter, uid);
  });
}
