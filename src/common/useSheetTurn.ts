import { useEffect, useId, useSyncExternalStore } from 'react';
import { create } from 'zustand';
import { frontRouteKey, routeKeyOf } from '@/base/navigation/navigate';
import { watchRoutes } from '@/base/navigation/navigationRef';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';

/** Sheets that want to open by themselves, in the order in which they asked. */
const useQueue = create<{ waiting: readonly string[] }>(() => ({ waiting: [] }));

/**
 * For sheets that open by themselves: returns whether the sheet may be open now. They take turns, one at a
 * time. None opens over the user's own running studio, and only those with `isUrgent` open over pages that
 * cover the tabs.
 */
export function useSheetTurn(isWanted: boolean, { isUrgent = false } = {}): boolean {
  const id = useId();
  const isPlaying = useIsRouteOpen('StudioPerformance');
  const isElsewhere = useAreTabsCovered();
  const isAllowed = isWanted && !isPlaying && (!isElsewhere || isUrgent);
  useEffect(() => {
    if (!isAllowed) return;
    useQueue.setState(({ waiting }) => ({ waiting: [...waiting, id] }));
    return () => useQueue.setState(({ waiting }) => ({ waiting: waiting.filter((other) => other !== id) }));
  }, [id, isAllowed]);
  const isFirst = useQueue(({ waiting }) => waiting[0] === id);
  return isAllowed && isFirst;
}

const useAreTabsCovered = (): boolean => useSyncExternalStore(watchRoutes, areTabsCovered);

function areTabsCovered(): boolean {
  const tabs = routeKeyOf('LoggedInDrawer');
  return tabs !== undefined && frontRouteKey() !== tabs;
}
