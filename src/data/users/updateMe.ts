import type { QueryClient } from '@tanstack/react-query';
import { updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { CURRENT_USER_KEY } from './currentUserKey';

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
