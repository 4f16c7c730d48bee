import type { PublicUser } from '@/data/users/contract/PublicUser';
import { fold } from '@/format/fold';

/** The friends who can be invited and match the search, without `exceptUid`. */
export function searchFriends(
  friends: readonly PublicUser[],
  search: string,
  exceptUid: string,
): PublicUser[] {
  const text = fold(search.trim());
  return friends.filter(
    ({ uid, name, isRedacted, isBlocked }) =>
      uid !== exceptUid && !isRedacted && !isBlocked && fold(name).includes(text),
  );
}
