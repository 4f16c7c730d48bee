import { serverNow } from '@/base/serverTime';
import { type Instant, toDate } from '@/format/dates';
import { DAY, MINUTE } from '@/format/durations';

const SHORTEST = 10_000;

/** How long to wait before renewing a token: until a minute before it expires, but at least ten seconds. */
export function untilRenewal(tokenExpiry: Instant | undefined): number | false {
  const left = (toDate(tokenExpiry)?.getTime() ?? 0) - serverNow();
  return left > 0 && Math.min(Math.max(left - MINUTE, SHORTEST), DAY);
}
