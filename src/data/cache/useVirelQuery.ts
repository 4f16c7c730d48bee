import { type UseQueryOptions, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { oneMinuteCache } from './cachePolicies';
import type { QueryKey } from './getQueryKey';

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

/**
 * By default, a query runs while its screen is focused. Callers can override that; only `false` stops the
 * query.
 */
export function useEnabled(options: { enabled?: boolean } | undefined): boolean {
  const isFocused = useScreenFocus();
  return options && 'enabled' in options ? options.enabled !== false : isFocused;
}

/** Arguments of a query hook: `args` say what to read, and `options` override the hook's own query options. */
export interface QueryInput<Args extends object, Options> {
  args: Args;
  options?: Options;
}
