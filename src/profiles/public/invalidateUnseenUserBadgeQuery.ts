import type { QueryClient } from '@tanstack/react-query';
import { getQueryKey } from '@/data/cache/getQueryKey';

/** The badge that the backend has given and the user hasn't seen is looked for again. */
export const invalidateUnseenUserBadgeQuery = (queryClient: QueryClient): void =>
  void queryClient.invalidateQueries({ queryKey: getQueryKey(['users', 'unseenBadge']) });
