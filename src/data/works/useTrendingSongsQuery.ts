import { DB_SONGS } from '@/app/base/collections';
import { fiveMinuteCache } from '@/data/cache/cachePolicies';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

/** The works most played in the community, of one type or of all. */
export const useTrendingSongsQuery = ({
  args: { pageSize = 10, workType = WorkType.Unknown },
  options,
}: QueryInput<{ pageSize?: number; workType?: WorkType }, FirestoreInfiniteQueryOptions<SongMinRecord>>) =>
  useFirestoreInfiniteQuery<SongMinRecord>(
    getQueryKey(['songs', 'trending'], { workType }),
    () => ({
      collection: DB_SONGS,
      ...(workType > WorkType.Unknown && { where: [['songType', '==', workType]] as const }),
      orderBy: [['playCount', 'desc']],
      limit: pageSize,
    }),
    { ...options, ...fiveMinuteCache, converter: ({ data, id }) => songMinConverter(data, id) },
  );
