import type { PublicUser } from '@/data/users/contract/PublicUser';

/** The friends who can be invited and match the search, without `exceptUid`. */
export function searchFriends(
  friends: readonly PublicUser[],
  search: string,
  exceptUid: string,
): PublicUser[] {
  const text = search.trim().toLowerCase();
  return friends.filter(
    ({ uid, name, isRedacted, isBlocked }) =>
      uid !== exceptUid &&
      !isRedacted &&
      !isBlocked &&
      (text === '' || Boolean(name?.toLowerCase().includes(text))),
  );
}
