import { useSyncExternalStore } from 'react';
import { noop } from '@/app/base/noop';
import { runAt } from '@/app/base/runAt';
import type { Instant } from '@/data/format/Instant';
import { toDate } from '@/data/format/toDate';

/** Whether a date has been reached; its owner is drawn again at that moment. A missing date never is. */
export function useSetAt(date: Instant | null | undefined): boolean {
  const time = toDate(date)?.getTime() ?? Number.POSITIVE_INFINITY;
  const isReached = () => Date.now() >= time;
  return useSyncExternalStore(
    (onChange) => (Number.isFinite(time) && !isReached() ? runAt(time, onChange) : noop),
    isReached,
  );
}
