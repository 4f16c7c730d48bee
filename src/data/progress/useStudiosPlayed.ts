import { DB_USERS } from '@/app/base/collections';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import { type PlayedStudioRecord, playedStudioConverter } from '@/data/progress/contract/PlayedStudioRecord';
import { documentPath } from '@/platform/database/documentPath';
import { getStudiosPlayedKey } from './practiceKeys';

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
