import {
  type InfiniteData,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import { type CursorPage, type PageResponse, toCursorPage } from './toCursorPage';
import { useEnabled } from './useVirelQuery';

export type ApiPages<T> = InfiniteData<CursorPage<T>, unknown>;

export type ApiInfiniteQueryOptions<T> = Partial<
  Omit<
    UseInfiniteQueryOptions<CursorPage<T>, Error, ApiPages<T>, QueryKey, unknown>,
    'queryKey' | 'queryFn' | 'enabled'
  >
> & { enabled?: boolean };

/** A list that a server function returns page by page. */
export function useApiInfiniteQuery<T>(
  queryKey: QueryKey,
  getPage: (cursor: unknown) => Promise<PageResponse>,
  options?: ApiInfiniteQueryOptions<T>,
): UseInfiniteQueryResult<ApiPages<T>, Error> {
  const enabled = useEnabled(options);
  return useInfiniteQuery({
    initialPageParam: undefined as unknown,
    getNextPageParam: (last: CursorPage<T>) => last.nextCursor ?? undefined,
    ...oneMinuteCache,
    ...options,
    queryKey,
    queryFn: async ({ pageParam }) => toCursorPage<T>(await getPage(pageParam)),
    enabled,
  });
}
