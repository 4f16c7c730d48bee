import type { QueryClient } from '@tanstack/react-query';
import type { QueryKey } from './getQueryKey';

/** Marks as old what begins with one of the keys: what is on screen is read again at once. */
export const invalidateKeys = (queryClient: QueryClient, keys: readonly QueryKey[]): void => {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
};
