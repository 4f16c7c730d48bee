import { type UseQueryOptions, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';
import { useEnabled } from './useEnabled';

export type VirelQueryOptions<T> = Omit<
  UseQueryOptions<T, Error, T, QueryKey>,
  'queryKey' | 'queryFn' | 'enabled'
> & {
  enabled?: boolean;
};

/** Reads one value through the query cache, with the app's defaults. */
export function useVirelQuery<T>(
  queryKey: QueryKey,
  queryFn: () => Promise<T>,
  options?: VirelQueryOptions<T>,
): UseQueryResult<T, Error> {
  const enabled = useEnabled(options);
  return useQuery({ ...oneMinuteCache, ...options, queryKey, queryFn: () => queryFn(), enabled });
}
