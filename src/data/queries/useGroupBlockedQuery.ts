import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import {
  type FirestoreInfiniteQueryOptions,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { PublicUser } from '@/data/records/PublicUser';
import { LIMIT } from '@/data/vocabulary/LIMIT';
import { documentPath } from '@/platform/database/documentPath';
import { toUidRow } from './toUidRow';

export const useGroupBlockedQuery = ({
  args,
  options,
}: QueryInput<{ groupId: string; lookupType: 'blocked' }, FirestoreInfiniteQueryOptions<PublicUser>>) =>
  useFirestoreInfiniteQuery<PublicUser>(
    getQueryKey(['groups', 'blocked'], args),
    () => ({ collection: documentPath('groups', args.groupId, 'group_blocked'), limit: LIMIT.S }),
    { ...options, converter: toUidRow },
  );
