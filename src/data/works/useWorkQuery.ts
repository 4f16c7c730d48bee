import { DB_SONGS } from '@/app/base/collections';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { type SongRecord, songConverter } from '@/data/works/contract/SongRecord';
import { documentPath } from '@/platform/database/documentPath';

/** One work; nothing is read without an id. */
export const useWorkQuery = ({
  args: { songId },
  options,
}: QueryInput<{ songId: string }, VirelQueryOptions<FirestoreQueryResult<SongRecord>>>) =>
  useFirestoreQuery<SongRecord>(
    getQueryKey(['songs', 'work'], { songId }),
    () => documentPath(DB_SONGS, songId),
    {
      enabled: songId !== '',
      ...options,
      converter: (fields, id) => {
        if (!fields) throw new Error('No work found');
        return songConverter(fields, id);
      },
    },
  );
