import { MY_SONG_RECORDINGS_KEY } from '@/data/cache/practiceKeys';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { getSongsWithRecordings } from '@/data/functions/getSongsWithRecordings';
import type { SongWithRecordings } from '@/data/records/Recording';

/** The works of which the signed-in user has clips. */
export const useSongsWithRecordings = ({
  options,
}: {
  options?: ApiInfiniteQueryOptions<SongWithRecordings>;
} = {}) => useApiInfiniteQuery<SongWithRecordings>(MY_SONG_RECORDINGS_KEY, getSongsWithRecordings, options);
