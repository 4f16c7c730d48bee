import { DB_USERS } from '@/app/base/collections';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import {
  type ListenedStudioRecord,
  listenedStudioConverter,
} from '@/data/progress/contract/ListenedStudioRecord';
import { documentPath } from '@/platform/database/documentPath';
import { MY_LISTENED_STUDIOS_KEY } from './practiceKeys';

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
