import {
  insertIntoPaginatedCache,
  updateCacheData,
  updatePaginatedCachedData,
} from '@/data/cache/cacheUpdates';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { getListenerCountKey, getStudioListenersKey } from './studioKeys';
import type { StudioEntry } from './studioRecord';

/** May fall below 0 until the next reply sets the real count; screens show at least 0. */
export const updateStudioListenerCount = ({
  queryClient,
  countDelta,
  studioId,
}: StudioEntry & { countDelta: number }): void =>
  updateCacheData<{ data: number }>(
    queryClient,
    { queryKey: getListenerCountKey(studioId, false) },
    ({ data }) => ({
      data: data + countDelta,
    }),
  );

/** Changes the listener in every cached list; tells whether any of them holds it. */
function changeListener(
  { queryClient, studioId }: StudioEntry,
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

/** Somebody who comes back keeps the old place. */
export function addStudioListenerToCache({
  listener,
  ...entry
}: StudioEntry & { listener: StudioListener }): void {
  if (changeListener(entry, listener.uid, { isEnded: false })) return;
  insertIntoPaginatedCache(
    entry.queryClient,
    { queryKey: getStudioListenersKey({ studioId: entry.studioId }) },
    listener,
  );
}

/** The entry stays, marked as gone. */
export function removeStudioListenerFromCache({
  listenerId,
  ...entry
}: StudioEntry & { listenerId: string }): void {
  changeListener(entry, listenerId, { isEnded: true });
}

export function updateStudioListenerAttention({
  listenerId,
  attentionState,
  ...entry
}: StudioEntry & {
  listenerId: string;
  attentionState: Pick<StudioListener, 'listeningState'> | Pick<StudioListener, 'appState'>;
}): void {
  changeListener(entry, listenerId, attentionState);
}
