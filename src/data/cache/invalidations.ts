import type { QueryClient } from '@tanstack/react-query';
import { invalidateKeys } from './cacheUpdates';
import { getQueryKey } from './getQueryKey';

/** Notification lists and counts, and the community's activity feed. */
export const invalidateNotifications = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'notifications']),
    getQueryKey(['users', 'activities']),
  ]);

export const invalidateUsersExplore = (queryClient: QueryClient): void =>
  invalidateKeys(queryClient, [
    getQueryKey(['users', 'usersList']),
    getQueryKey(['users', 'withInstrumentCount']),
  ]);
