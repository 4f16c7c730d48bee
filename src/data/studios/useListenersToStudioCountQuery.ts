/*
 * Counts the listeners of one studio with a size query on its listeners subcollection. The studio
 * and the isEnded choice go into both the cache key and the query.
 */
import { DB_STUDIOS } from '@/app/base/collections';
import type { QueryInput } from '@/data/cache/QueryInput';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreListSizeQuery';
import type { VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { documentPath } from '@/platform/database/documentPath';
import { getListenerCountKey } from './studioKeys';

/**
 * Without isEnded there is no where clause at all. The test is against undefined because false is
 * a filter of its own.
 */
export const useListenersToStudioCountQuery = ({
  args: { studioId, isEnded },
  options,
}: QueryInput<{ studioId: string; isEnded?: boolean }, VirelQueryOptions<{ data: number }>>) =>
  useFirestoreListSizeQuery(
    getListenerCountKey(studioId, isEnded),
    () => ({
      collection: documentPath(DB_STUDIOS, studioId, 'listeners'),
      ...(isEnded !== undefined && { where: [['isEnded', '==', isEnded]] as const }),
    }),
    options,
  );
