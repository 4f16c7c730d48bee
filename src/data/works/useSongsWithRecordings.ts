import { getQueryKey } from '@/data/cache/getQueryKey';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { SongWithRecordings } from '@/data/works/contract/Recording';
import { getSongsWithRecordings } from './getSongsWithRecordings';

const mine = { userId: 'current-user' };
export const MY_RECORDINGS_KEY = getQueryKey(['users', 'userRecordings'], mine);
export const MY_SONG_RECORDINGS_KEY = getQueryKey(['users', 'userSongRecordings'], mine);

/** The works of which the signed-in user has clips. */
export const useSongsWithRecordings = ({
  options,
}: {
  options?: ApiInfiniteQueryOptions<SongWithRecordings>;
} = {}) => useApiInfiniteQuery<SongWithRecordings>(MY_SONG_RECORDINGS_KEY, getSongsWithRecordings, options);
