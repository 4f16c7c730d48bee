import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { services } from '@/base/services';
import type { DatabaseQuery } from '@/platform/database/Database';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import type { VirelQueryOptions } from './useVirelQuery';

/** How many documents a query finds; its limit caps the count. Runs whenever it is shown. */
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
