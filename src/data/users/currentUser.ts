import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { finishWrites, type WriteOutcome } from '@/base/dbUpdate';
import { updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type FirestoreQueryResult, useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { QueryInput, VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { type MeRecord, userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { documentPath } from '@/platform/database/documentPath';

/** All accounts share this entry, so its reader only accepts a record with the signed-in uid. */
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

export const getCachedMe = (queryClient: QueryClient): MeRecord | undefined =>
  queryClient.getQueryData<FirestoreQueryResult<MeRecord>>(CURRENT_USER_KEY)?.data;

/** Fetches the signed-in user's record again and resolves when that is done. */
export const refetchCurrentUser = (queryClient: QueryClient): Promise<void> =>
  queryClient.refetchQueries({ queryKey: CURRENT_USER_KEY, exact: true });

/**
 * Merges fields into the cached record of the signed-in user. Nothing changes if that is no longer `uid`,
 * since a write may finish after the account has changed.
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

/** Shows the new values while they are written, and the earlier ones again if that fails. */
export async function showAtOnce(
  queryClient: QueryClient,
  uid: string,
  fields: Partial<MeRecord>,
  write: () => Promise<WriteOutcome>,
): Promise<WriteOutcome> {
  const before = getCachedMe(queryClient);
  updateMe({ queryClient, uid, me: fields });
  // The cache keeps copies of arrays and objects.
  const shown = getCachedMe(queryClient);
  const outcome = await write();
  if (outcome === 'failed' && before) {
    const names = Object.keys(fields) as (keyof MeRecord)[];
    const undo = (me: MeRecord) =>
      // A newer change stays.
      Object.fromEntries(
        names.filter((name) => me[name] === shown?.[name]).map((name) => [name, before[name]]),
      );
    updateMe({ queryClient, uid, me: undo });
    // The earlier values may come from another change that couldn't be stored either.
    // Changes that are still being written stay on the screen.
    void finishWrites().then(() => refetchCurrentUser(queryClient));
  }
  return outcome;
}
