import { hasBlocked } from '../access/relations';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import type { Push } from './Pushes';

/** Tells `to` of something that `from` has done, unless they want no pushes or have blocked that person. */
export function sendPush(
  { store, pushes }: Pick<Services, 'store' | 'pushes'>,
  { from, to }: { from: string; to: string },
  push: Push,
): void {
  if (from === to || !store.get<StoredUser>(`users/${to}`)?.isPushEnabled || hasBlocked(store, to, from))
    return;
  pushes.send(to, push);
}
