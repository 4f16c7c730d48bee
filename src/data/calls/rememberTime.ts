import { serverNow } from '@/base/serverTime';
import { type Instant, toDate } from '@/format/dates';
import { MINUTE } from '@/format/durations';

/** Returns a check whether the backend has dated something after this call. */
export function rememberTime(): (time: Instant | undefined) => boolean {
  // The backend's time is only known to within a request's duration.
  const since = serverNow() - MINUTE;
  return (time) => (toDate(time)?.getTime() ?? 0) > since;
}
