import type { QueryClient } from '@tanstack/react-query';
import { DB_STUDIOS } from '@/base/collections';
import {
  insertIntoPaginatedCache,
  updateCacheData,
  updatePaginatedCachedData,
} from '@/data/cache/cacheUpdates';
import { getQueryKey } from '@/data/cache/getQueryKey';
import {
  type FirestoreInfiniteQueryOptions,
  type RowReader,
  toRows,
  useFirestoreInfiniteQuery,
} from '@/data/cache/useFirestoreInfiniteQuery';
import { useFirestoreListSizeQuery } from '@/data/cache/useFirestoreQuery';
import type { QueryInput, VirelQueryOptions } from '@/data/cache/useVirelQuery';
import {
  listenerConverter,
  listenerMinConverter,
  type StudioListener,
} from '@/data/studios/contract/StudioListener';
import { fillUsers } from '@/data/users/usersById';
import type { DatabaseQuery } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';

interface ListenerList {
  studioId: string;
  /** "stats" lists the most active first. The default lists those present first, then the latest. */
  orderBy?: 'stats';
  limit?: number;
  /** True lists only those who have left, false only those present. */
  isEnded?: boolean | null;
}

/** With only the studio's id, the key matches all lists of its listeners. */
export const getStudioListenersKey = (list: ListenerList) =>
  getQueryKey(['studios', 'studioListeners'], list);

/** Without `isEnded`, the key matches both the count of all listeners so far and that of those present now. */
export const getListenerCountKey = (studioId: string, isEnded?: boolean) =>
  getQueryKey(['studios', 'listenerCount'], { studioId, ...(isEnded !== undefined && { isEnded }) });

interface ListenersOf {
  queryClient: QueryClient;
  studioId: string;
}

/** The count may drop below 0 until the next reply corrects it. Screens show at least 0. */
export const updateStudioListenerCount = ({
  queryClient,
  countDelta,
  studioId,
}: ListenersOf & { countDelta: number }): void =>
  updateCacheData<{ data: number }>(
    queryClient,
    { queryKey: getListenerCountKey(studioId, false) },
    ({ data }) => ({
      data: data + countDelta,
    }),
  );

/** Changes a listener in all cached lists and returns whether any list contains them. */
function changeListener(
  { queryClient, studioId }: ListenersOf,
  listenerId: string,
  change: Partial<StudioListener>,
): boolean {
  let isFound = false;
  updatePaginatedCachedData<StudioListener>(
    queryClient,
    { queryKey: getStudioListenersKey({ studioId }) },
    (listeners) =>
      listeners.map((listener) => {
        if (listener.uid !== listenerId) return listener;
        isFound = true;
        return { ...listener, ...change };
      }),
  );
  return isFound;
}

/** Listeners who come back keep their place in the list. */
export function addStudioListenerToCache({
  listener,
  ...entry
}: ListenersOf & { listener: StudioListener }): void {
  if (changeListener(entry, listener.uid, { isEnded: false })) return;
  insertIntoPaginatedCache(
    entry.queryClient,
    { queryKey: getStudioListenersKey({ studioId: entry.studioId }) },
    listener,
  );
}

/** The listener stays in the list, marked as gone. */
export function removeStudioListenerFromCache({
  listenerId,
  ...entry
}: ListenersOf & { listenerId: string }): void {
  changeListener(entry, listenerId, { isEnded: true });
}

export function updateStudioListenerAttention({
  listenerId,
  attentionState,
  ...entry
}: ListenersOf & {
  listenerId: string;
  attentionState: Pick<StudioListener, 'listeningState'> | Pick<StudioListener, 'appState'>;
}): void {
  changeListener(entry, listenerId, attentionState);
}

const listenersOfStudio = ({ studioId, isEnded }: ListenerList): DatabaseQuery => ({
  collection: documentPath(DB_STUDIOS, studioId, 'listeners'),
  ...(typeof isEnded === 'boolean' && { where: [['isEnded', '==', isEnded]] }),
});

export const useListenersToStudioCountQuery = ({
  args: { studioId, isEnded },
  options,
}: QueryInput<{ studioId: string; isEnded?: boolean }, VirelQueryOptions<{ data: number }>>) =>
  useFirestoreListSizeQuery(
    getListenerCountKey(studioId, isEnded),
    () => listenersOfStudio({ studioId, isEnded }),
    options,
  );

/** The listeners of a studio, merged with their user records. */
export const readListenerRows: RowReader<StudioListener> = (documents) =>
  fillUsers(toRows(listenerMinConverter)(documents));

export const listenersQuery = ({ studioId, orderBy, limit, isEnded }: ListenerList): DatabaseQuery => ({
  ...listenersOfStudio({ studioId, isEnded }),
  orderBy:
    orderBy === 'stats'
      ? [
          ['commentCount', 'desc'],
          ['reactionCount', 'desc'],
        ]
      : [
          ['isEnded', 'asc'],
          ['timeCreated', 'desc'],
        ],
  ...(limit && { limit }),
});

export const useListenersToStudioQuery = ({
  args,
  options,
}: QueryInput<ListenerList, FirestoreInfiniteQueryOptions<StudioListener>>) =>
  useFirestoreInfiniteQuery<StudioListener>(
    getStudioListenersKey(args),
    () => listenersQuery(args),
    args.orderBy === 'stats'
      ? (documents) => fillUsers(toRows(listenerConverter)(documents))
      : readListenerRows,
    options,
  );
