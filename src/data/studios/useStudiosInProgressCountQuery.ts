/*
 * Counts the unfinished studios in studios_live, either the public or the private ones, and on
 * request only those of one challenge. The filters are collected first, then handed to the size
 * query.
 */
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import type { Filter } from '@/platform/database/Database';

interface Args {
  studioType: 'public' | 'private';
  meUid: string;
  challengeId?: string;
}

/** How many studios are live; of the private ones only those to which the user is invited count. */
export const useStudiosInProgressCountQuery = ({
  args: { studioType, meUid, challengeId },
  options,
}: QueryInput<Args, VirelQueryOptions<{ data: number }>>) => {
  const isPrivate = studioType === 'private';
  const where: Filter[] = [
    ['isEnded', '==', false],
    ['isPrivate', '==', isPrivate],
  ];
  // An empty challengeId adds no filter, just like a missing one.
  if (challengeId) where.push(['challengeId', '==', challengeId]);
  // Public studios skip this filter, so meUid has no influence on which of them are counted.
  if (isPrivate) where.push(['invites', 'array-contains', meUid]);
  return useFirestoreListSizeQuery(
    getQueryKey(['studios', 'inProgressCount'], { studioType, challengeId }),
    () => ({ collection: 'studios_live', where, orderBy: [['timeCreated', 'asc']] }),
    options,
  );
};
