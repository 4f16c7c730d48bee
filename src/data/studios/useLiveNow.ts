import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { type ApiInfiniteQueryOptions, useApiInfiniteQuery } from '@/data/cache/useApiInfiniteQuery';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { getLiveNow } from './getLiveNow';

/** The live studios of a category or, given its key, of an instrument. */
export const useLiveNow = ({
  args: { category },
  options,
}: QueryInput<{ category: string }, ApiInfiniteQueryOptions<LiveNowStudio>>) =>
  useApiInfiniteQuery<LiveNowStudio>(
    getQueryKey(['studios', 'studiosLive'], { category }),
    (cursor) => getLiveNow(category, cursor),
    options,
  );
