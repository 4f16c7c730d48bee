import { DB_USERS } from '@/app/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { toUidRow } from '@/data/calls/toUidRow';
import { LIMIT } from '@/data/contract/LIMIT';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DatabaseQuery } from '@/platform/database/Database';

type LookupType = 'featured' | 'recent';

const QUERIES: Record<LookupType, DatabaseQuery> = {
  featured: { collection: DB_USERS, where: [['isFeatured', '==', true]] },
  recent: { collection: DB_USERS, orderBy: [['createdAt', 'desc']] },
};

/** People to discover. */
export const useUsersExploreInfiniteQuery = ({
  args: { lookupType, limit = LIMIT.M },
  options,
}: QueryInput<{ lookupType: LookupType; limit?: number }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['users', 'usersList'], { lookupType }),
    () => ({ ...QUERIES[lookupType], limit }),
    { ...options, converter: toUidRow },
  );
