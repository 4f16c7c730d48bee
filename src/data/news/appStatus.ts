import type { QueryClient } from '@tanstack/react-query';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { makeApiCall } from '@/data/calls/makeApiCall';
import { MINUTE } from '@/format/durations';
import type { AppStatus } from './contract/NewsFunctions';

const KEY = getQueryKey(['app', 'status']);
const POLL_MS = 15 * MINUTE;

export const getAppStatus = () => makeApiCall('http-getAppStatus', {}, 'Unable to load app status');

export const useAppStatusQuery = (options?: VirelQueryOptions<AppStatus>) =>
  useVirelQuery<AppStatus>(KEY, getAppStatus, { refetchInterval: POLL_MS, ...options });

export const getCachedAppStatus = (queryClient: QueryClient): AppStatus | undefined =>
  queryClient.getQueryData<AppStatus>(KEY);

export const invalidateAppStatusQuery = (queryClient: QueryClient): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: KEY });
