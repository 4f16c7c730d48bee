import { useCallback } from 'react';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useMe } from './MeContext';

type Person = Pick<PublicUser, 'uid' | 'isBlocked' | 'isRedacted'>;

/** Tells with whom there is a block, which may be newer than the list that names them. */
export function useHasBlock(): (person: Person | undefined) => boolean {
  const { blocklist } = useMe().me;
  return useCallback(
    (person) => Boolean(person && (person.isRedacted || person.isBlocked || blocklist.includes(person.uid))),
    [blocklist],
  );
}
