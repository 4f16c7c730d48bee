import { DB_USERS } from '@/app/base/collections';
import { getStudiosPlayedKey } from '@/data/cache/practiceKeys';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { type PlayedStudioRecord, playedStudioConverter } from '@/data/records/PlayedStudioRecord';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { documentPath } from '@/platform/database/documentPath';

/** Anybody's practice log. */
export const useStudiosPlayed = ({
  args: { uid },
  options,
}: QueryInput<{ uid: string }, FirestoreInfiniteQueryOptions<PlayedStudioRecord>>) =>
  useFirestoreInfiniteQuery<PlayedStudioRecord>(
    getStudiosPlayedKey(uid),
    () => ({
      collection: documentPath(DB_USERS, uid, 'user_studios_played'),
      orderBy: [['timeCreated', 'desc']],
      limit: LIMIT.XXL,
    }),
    { ...options, converter: ({ data, id }) => playedStudioConverter(data, id, uid) },
  );
