import { DB_USERS } from '@/app/base/collections';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { type SongRecord, songConverter } from '@/data/works/contract/SongRecord';
import type { DatabaseQuery } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';

type LookupType = 'playCount' | 'recent';

const QUERIES: Record<LookupType, Omit<DatabaseQuery, 'collection'>> = {
  playCount: { where: [['playCount', '>=', 0]], orderBy: [['playCount', 'desc']] },
  recent: { where: [['isRemoved', '==', false]], orderBy: [['timeUpdated', 'desc']] },
};

/** Somebody's works, the most played or the latest first. */
export const useUserSongsQuery = ({
  args: { lookupType, userId },
  options,
}: QueryInput<{ lookupType: LookupType; userId: string }, FirestoreInfiniteQueryOptions<SongRecord>>) =>
  useFirestoreInfiniteQuery<SongRecord>(
    getQueryKey(['users', 'userSongs'], { userId, lookupType }),
    () => ({ collection: documentPath(DB_USERS, userId, 'user_songs'), ...QUERIES[lookupType] }),
    { ...fiveMinuteCache, ...options, converter: ({ data, id }) => songConverter(data, id) },
  );
