import { type Instant, toDate } from '@/format/dates';
import { DAY, MINUTE } from '@/format/durations';

const SHORTEST = 10_000;

/** How long until a token has to be read again: a minute before it ends, but never in quick succession. */
export function untilRenewal(tokenExpiry: Instant | undefined): number | false {
  const left = (toDate(tokenExpiry)?.getTime() ?? 0) - Date.now();
  return left > 0 && Math.min(Math.max(left - MINUTE, SHORTEST), DAY);
}
