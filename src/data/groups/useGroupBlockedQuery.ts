import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { toUidRow } from '@/data/calls/toUidRow';
import { LIMIT } from '@/data/contract/LIMIT';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { documentPath } from '@/platform/database/documentPath';

export const useGroupBlockedQuery = ({
  args,
  options,
}: QueryInput<{ groupId: string; lookupType: 'blocked' }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['groups', 'blocked'], args),
    () => ({ collection: documentPath('groups', args.groupId, 'group_blocked'), limit: LIMIT.S }),
    { ...options, converter: toUidRow },
  );
