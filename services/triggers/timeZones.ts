import { getTimezoneOffset } from '@/format/timeZones';
import type { Services } from '../Services';
import { onWritten } from './onWritten';

/** `userTimeOffset` counts westwards, so the offset from UTC is negated. */
export function reactToTimeZones(services: Services): void {
  const { store, clock } = services;
  onWritten(services, 'users', ({ ids: [uid], before, after }) => {
    if (!after || before?.timeZone === after.timeZone) return;
    const offset = getTimezoneOffset(String(after.timeZone ?? ''), clock.now());
    if (offset !== null) store.update(`users/${uid}`, { userTimeOffset: -offset });
  });
}
