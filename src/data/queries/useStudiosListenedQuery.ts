import { DB_USERS } from '@/app/base/collections';
import { MY_LISTENED_STUDIOS_KEY } from '@/data/cache/practiceKeys';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { type ListenedStudioRecord, listenedStudioConverter } from '@/data/records/ListenedStudioRecord';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { documentPath } from '@/platform/database/documentPath';

/** The signed-in user's listening log. */
export const useStudiosListenedQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, FirestoreInfiniteQueryOptions<ListenedStudioRecord>>) =>
  useFirestoreInfiniteQuery<ListenedStudioRecord>(
    MY_LISTENED_STUDIOS_KEY,
    () => ({
      collection: documentPath(DB_USERS, meUid, 'user_studios_listened'),
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.M,
    }),
    { ...options, converter: ({ data, id }) => listenedStudioConverter(data, id) },
  );
