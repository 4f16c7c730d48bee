import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { services } from '@/base/services';
import type { DatabaseQuery } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import type { VirelQueryOptions } from './useVirelQuery';

/** Counts the documents that a query finds, up to its limit. It runs without waiting for the screen's focus. */
export function useFirestoreListSizeQuery(
  queryKey: QueryKey,
  getQuery: () => DatabaseQuery,
  options?: VirelQueryOptions<{ data: number }>,
): UseQueryResult<{ data: number }, Error> {
  return useQuery({
    ...oneMinuteCache,
    ...options,
    queryKey,
    queryFn: async () => ({ data: await services().database.count(getQuery()) }),
  });
}
