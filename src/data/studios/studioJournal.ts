import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import { updateFirestoreCachedData } from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type FirestoreQueryResult, useFirestoreQuery } from '@/data/cache/useFirestoreQuery';
import type { QueryInput, VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { documentPath } from '@/platform/database/documentPath';

const getJournalKey = (studioId: string) => getQueryKey(['studios', 'journal'], { studioId });

/** Not part of the studio's document, which listeners can read. */
const getJournalPath = (uid: string, studioId: string) =>
  documentPath(DB_USERS, uid, 'user_journals', studioId);

/** The player's notes about their own studio. */
export const useStudioJournalQuery = ({
  args: { studioId, meUid },
  options,
}: QueryInput<{ studioId: string; meUid: string }, VirelQueryOptions<FirestoreQueryResult<string>>>) =>
  useFirestoreQuery<string>(getJournalKey(studioId), () => getJournalPath(meUid, studioId), {
    ...options,
    converter: (fields) => String(fields?.journal ?? ''),
  });

export function writeStudioJournal(
  queryClient: QueryClient,
  uid: string,
  studioId: string,
  journal: string,
): Promise<WriteOutcome> {
  updateFirestoreCachedData<string>(queryClient, { queryKey: getJournalKey(studioId) }, () => journal);
  return dbUpdate(getJournalPath(uid, studioId), { journal }, undefined, { addsMissing: true });
}
