import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import { getQueryKey } from '@/data/cache/getQueryKey';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { type MeRecord, userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { documentPath } from '@/platform/database/documentPath';

/** The same entry for each user who signs in: its reader accepts only a record of the signed-in uid. */
export const CURRENT_USER_KEY = getQueryKey(['users', 'currentUser']);

export const useCurrentUserQuery = ({
  args: { meUid },
  options,
}: QueryInput<{ meUid: string }, VirelQueryOptions<FirestoreQueryResult<MeRecord>>>) =>
  useFirestoreQuery<MeRecord>(CURRENT_USER_KEY, () => documentPath(DB_USERS, meUid), {
    meta: { isSaved: true },
    ...options,
    converter: userMeAuthConverter,
  });

/** Reads the signed-in user's record again; settles with the read. */
export const refetchCurrentUser = (queryClient: QueryClient): Promise<void> =>
  queryClient.refetchQueries({ queryKey: CURRENT_USER_KEY, exact: true });

/**
 * Merges own fields, or what is made of the record, into the cached record of the signed-in user. `uid` names
 * whose record is meant: a write may finish after the account has changed.
 */
export function updateMe({
  queryClient,
  uid,
  me,
}: {
  queryClient: QueryClient;
  uid: string;
  me: Partial<MeRecord> | ((record: MeRecord) => Partial<MeRecord>);
}): void {
  updateFirestoreCachedData<MeRecord>(queryClient, { queryKey: CURRENT_USER_KEY, exact: true }, (record) =>
    record.uid === uid ? { ...record, ...(typeof me === 'function' ? me(record) : me) } : record,
  );
}
