import { DAY } from '@/format/durations';
import { CROWD } from './crowd';
import { PEOPLE } from './people';
import type { Documents } from './SeedData';

/**
 * The settled user's older relationships: somebody who has blocked the user, and somebody whom the user has
 * blocked.
 */
export function addOldTies(documents: Documents, now: Date): void {
  const settled = PEOPLE.find(({ role }) => role === 'S')?.uid;
  const [blocker, blocked] = CROWD.filter(({ instrument }) => instrument === 'violin').map(({ uid }) => uid);
  const timeCreated = new Date(now.getTime() - 40 * DAY);
  const block = (from: string | undefined, to: string | undefined) => {
    documents[`users/${from}/blocked/${to}`] = { timeCreated };
    Object.assign(documents[`users/${from}`] ?? {}, { blocklist: [to] });
  };
  block(blocker, settled);
  block(settled, blocked);
}
