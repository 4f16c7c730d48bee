import { DB_USERS } from '@/app/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { toUidRow } from '@/data/calls/toUidRow';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { documentPath } from '@/platform/database/documentPath';

export type FollowType = 'followers' | 'following' | 'friends';

/** One of a user's lists of people, the oldest first; without a limit the whole list in one page. */
export const useUsersFollowQuery = ({
  args: { userId, followType, limit },
  options,
}: QueryInput<
  { userId: string; followType: FollowType; limit?: number },
  FirestoreInfiniteQueryOptions<PublicUser>
>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['users', 'followList'], { userId, followType, limit }),
    () => ({
      collection: documentPath(DB_USERS, userId, followType),
      orderBy: [['timeCreated', 'asc']],
      limit,
    }),
    { ...options, converter: toUidRow },
  );
