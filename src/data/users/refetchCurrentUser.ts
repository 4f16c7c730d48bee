import type { QueryClient } from '@tanstack/react-query';
import { CURRENT_USER_KEY } from './currentUserKey';

/** Reads the signed-in user's record again; settles with the read. */
export const refetchCurrentUser = (queryClient: QueryClient): Promise<void> =>
  queryClient.refetchQueries({ queryKey: CURRENT_USER_KEY, exact: true });
