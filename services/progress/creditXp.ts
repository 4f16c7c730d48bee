import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { fromTenths, toTenths } from './xpRules';

const SET_SIZE = 40;

/** The week's first XP puts somebody into a set of the league that still has room. */
function enterLeague({ store }: Pick<Services, 'store'>, uid: string, rank: number): string {
  for (let number = 1; ; number++) {
    const setId = `league-${rank}-set-${number}`;
    const members = store.all(`ranks/${rank}/sets/${setId}/set_users`);
    if (members.length < SET_SIZE || members.some(({ id }) => id === uid)) return setId;
  }
}

/** Adds earned XP to the lifetime and to the week's league. */
export function creditXp({ store }: Pick<Services, 'store'>, uid: string, xp: number): void {
  const user = store.get<StoredUser>(`users/${uid}`);
  if (!user || xp <= 0) return;
  const { rank = 1, isOptOutLeague } = user;
  const setId = isOptOutLeague ? '' : user.setId || enterLeague({ store }, uid, rank);
  store.update(`users/${uid}`, { xpCount: toTenths(fromTenths(user.xpCount) + xp), rank, setId });
  if (!setId) return;
  const path = `ranks/${rank}/sets/${setId}/set_users/${uid}`;
  const { progressXp = 0 } = store.get<{ progressXp: number }>(path) ?? {};
  store.set(path, { progressXp: toTenths(fromTenths(progressXp) + xp) });
}
