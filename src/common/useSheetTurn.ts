import { useEffect, useId } from 'react';
import { create } from 'zustand';
import { useAreTabsCovered } from '@/base/navigation/useAreTabsCovered';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';

/** The sheets that want to open by themselves, in the order in which they came. */
const useQueue = create<{ waiting: readonly string[] }>(() => ({ waiting: [] }));

/**
 * For a sheet that opens unasked: true while it may be open. One at a time has the turn, until it no longer wants
 * it. Other pages are left in peace, unless the sheet `isUrgent`; the user's own running studio always is.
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
