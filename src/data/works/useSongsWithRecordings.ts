import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import { MY_SONG_RECORDINGS_KEY } from '@/data/progress/practiceKeys';
import type { SongWithRecordings } from '@/data/works/contract/Recording';
import { getSongsWithRecordings } from './getSongsWithRecordings';

/** The works of which the signed-in user has clips. */
export const useSongsWithRecordings = ({
  options,
}: {
  options?: ApiInfiniteQueryOptions<SongWithRecordings>;
} = {}) => useApiInfiniteQuery<SongWithRecordings>(MY_SONG_RECORDINGS_KEY, getSongsWithRecordings, options);
