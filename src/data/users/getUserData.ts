import { makeApiCall } from '@/data/calls/makeApiCall';
import type { PublicUser } from '@/data/users/contract/PublicUser';

/** The public records by uid; undefined for somebody who doesn't exist. */
export async function getUserData(
  userIds: readonly (string | null | undefined)[],
): Promise<Record<string, PublicUser | undefined>> {
  const known = userIds.filter((userId): userId is string => Boolean(userId));
  if (known.length === 0) return {};
  const { users } = await makeApiCall('http-getUsers', { userIds: known }, 'Unable to load all users');
  return Object.fromEntries(
    Object.entries(users).map(([uid, user]) => [uid, user ? { ...user, uid } : undefined]),
  );
}
