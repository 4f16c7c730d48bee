import { findSet, toSetPath } from '../leagues/sets';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { fromTenths, toTenths } from './xpRules';

/** Adds XP to the user's total and to the week's league. The first XP of a week places the user in one of its sets. */
export function creditXp({ store }: Pick<Services, 'store'>, uid: string, xp: number): void {
  const user = store.get<StoredUser>(`users/${uid}`);
  if (!user || user.isDeleted || xp <= 0) return;
  const { rank = 1, isOptOutLeague } = user;
  const setId = isOptOutLeague ? '' : user.setId || findSet(store, uid, rank);
  store.update(`users/${uid}`, { xpCount: toTenths(fromTenths(user.xpCount) + xp), rank, setId });
  if (!setId) return;
  const path = `${toSetPath(rank, setId)}/${uid}`;
  const { progressXp = 0 } = store.get<{ progressXp: number }>(path) ?? {};
  store.set(path, { progressXp: toTenths(fromTenths(progressXp) + xp) });
}
