import { useSyncExternalStore } from 'react';
import { noop } from '@/base/noop';
import { runAt } from '@/base/runAt';
import { serverNow } from '@/base/serverTime';
import { type Instant, toDate } from '@/format/dates';

/**
 * Whether a date has passed by the backend's clock; renders again at that moment. A missing date never passes.
 */
export function useSetAt(date: Instant | null | undefined): boolean {
  const time = toDate(date)?.getTime() ?? Number.POSITIVE_INFINITY;
  const isReached = () => serverNow() >= time;
  return useSyncExternalStore(
    (onChange) => (Number.isFinite(time) && !isReached() ? runAt(time, onChange, serverNow) : noop),
    isReached,
  );
}
