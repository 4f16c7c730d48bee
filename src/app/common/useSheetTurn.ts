import { useEffect, useId } from 'react';
import { create } from 'zustand';
import { useIsRouteOpen } from '@/app/base/navigation/useIsRouteOpen';

/** The sheets that want to open by themselves, in the order in which they came. */
const useQueue = create<{ waiting: readonly string[] }>(() => ({ waiting: [] }));

/**
 * For a sheet that opens unasked: true while it may be open. One at a time has the turn, until it no longer wants
 * it, and none while the user's own studio runs.
 */
export function useSheetTurn(isWanted: boolean): boolean {
  const id = useId();
  const isPlaying = useIsRouteOpen('StudioPerformance');
  useEffect(() => {
    if (!isWanted) return;
    useQueue.setState(({ waiting }) => ({ waiting: [...waiting, id] }));
    return () => useQueue.setState(({ waiting }) => ({ waiting: waiting.filter((other) => other !== id) }));
  }, [id, isWanted]);
  const isFirst = useQueue(({ waiting }) => waiting[0] === id);
  return isWanted && isFirst && !isPlaying;
}
