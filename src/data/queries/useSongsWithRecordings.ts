import { getQueryKey } from '@/data/cache/getQueryKey';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getSongsWithRecordings } from '@/data/functions/getSongsWithRecordings';
import type { SongWithRecordings } from '@/data/records/Recording';

/** The works of which the signed-in user has clips. */
export const useSongsWithRecordings = ({
  options,
}: {
  options?: ApiInfiniteQueryOptions<SongWithRecordings>;
} = {}) =>
  useApiInfiniteQuery<SongWithRecordings>(
    getQueryKey(['users', 'userSongRecordings'], { userId: 'current-user' }),
    getSongsWithRecordings,
    options,
  );
