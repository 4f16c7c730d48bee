import { DB_USERS } from '@/app/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { LIMIT } from '@/data/contract/LIMIT';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { documentPath } from '@/platform/database/documentPath';

export type InvitedUser = PublicUser & { timeCreated: Date };

/** People whom the user has brought to the app. */
export const useInvitedUsersQuery = ({
  args: { userId },
  options,
}: QueryInput<{ userId: string }, FirestoreInfiniteQueryOptions<InvitedUser>>) =>
  useFirestoreInfiniteQuery<InvitedUser>(
    getQueryKey(['users', 'invited'], { userId }),
    () => ({ collection: documentPath(DB_USERS, userId, 'invited'), limit: LIMIT.S }),
    { ...options, converter: ({ data, id }) => ({ uid: id, timeCreated: data.timeCreated ?? new Date() }) },
  );
