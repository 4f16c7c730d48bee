import { DB_STUDIOS } from '@/base/collections';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import type { QueryInput } from '@/data/cache/useVirelQuery';
import { type FeedbackRecord, feedbackConverter } from '@/data/studios/contract/FeedbackRecord';
import { fillUsers } from '@/data/users/usersById';
import { documentPath } from '@/platform/database/documentPath';

export const getStudioFeedbacksKey = (studioId: string) =>
  getQueryKey(['studios', 'studioFeedbacks'], { studioId });

export const useStudioFeedbacksQuery = ({
  args: { studioId },
  options,
}: QueryInput<{ studioId: string }, FirestoreInfiniteQueryOptions<FeedbackRecord>>) =>
  useFirestoreInfiniteQuery<FeedbackRecord>(
    getStudioFeedbacksKey(studioId),
    () => ({
      collection: documentPath(DB_STUDIOS, studioId, 'studio_feedbacks'),
      orderBy: [['request', 'asc']],
    }),
    (documents) => fillUsers(toRows(feedbackConverter)(documents)),
    options,
  );
