import { DB_STUDIOS } from '@/base/collections';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { documentPath } from '@/platform/database/documentPath';

export const getPlaylistKey = (studioId: string) => getQueryKey(['studios', 'studioSongs'], { studioId });

export const useStudioSongsQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, FirestoreInfiniteQueryOptions<SongMinRecord>>) =>
  useFirestoreInfiniteQuery<SongMinRecord>(
    getPlaylistKey(studioId),
    () => ({
      collection: documentPath(DB_STUDIOS, studioId, 'studio_songs'),
      where: [['isRemoved', '==', false]],
      orderBy: [['timeCreated', 'asc']],
    }),
    toRows(songMinConverter),
    { ...fiveMinuteCache, ...options },
  );
