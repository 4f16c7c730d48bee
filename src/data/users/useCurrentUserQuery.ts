import { DB_USERS } from '@/app/base/collections';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { type MeRecord, userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { documentPath } from '@/platform/database/documentPath';
import { CURRENT_USER_KEY } from './currentUserKey';

export const useCurrentUserQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<FirestoreQueryResult<MeRecord>>>) =>
  useFirestoreQuery<MeRecord>(CURRENT_USER_KEY, () => documentPath(DB_USERS, meUid), {
    meta: { isSaved: true },
    ...options,
    converter: userMeAuthConverter,
  });
