import { useSyncExternalStore } from 'react';
import { type Instant, toDate } from '@/format/dates';
import { noop } from './noop';
import { runAt } from './runAt';
import { serverNow } from './serverTime';

/**
 * Whether a date has passed by the backend's clock; renders again at that moment. A missing date never passes.
 */
export function useHasPassed(date: Instant | null | undefined): boolean {
  const time = toDate(date)?.getTime() ?? Number.POSITIVE_INFINITY;
  const isReached = () => serverNow() >= time;
  return useSyncExternalStore(
    (onChange) => (Number.isFinite(time) && !isReached() ? runAt(time, onChange, serverNow) : noop),
    isReached,
  );
}
