import { DB_USERS } from '@/app/base/collections';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { type UserRecord, userConverter } from '@/data/users/contract/UserRecord';
import { documentPath } from '@/platform/database/documentPath';

export const useUserProfileQuery = ({
  args: { userId },
  options,
}: QueryInput<{ userId: string }, VirelQueryOptions<FirestoreQueryResult<UserRecord>>>) =>
  useFirestoreQuery<UserRecord>(
    getQueryKey(['users', 'userProfile'], { userId }),
    () => documentPath(DB_USERS, userId),
    { ...options, converter: userConverter },
  );
