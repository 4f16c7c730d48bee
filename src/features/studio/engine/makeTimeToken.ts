import { serverNow } from '@/base/serverTime';

let lastMs = 0;
let repeats = 0;

/**
 * The current time in the format of the messaging service's timetokens. They identify chat items, so items of
 * the same millisecond get different ones.
 */
export function makeTimeToken(now: number = serverNow()): string {
  if (now > lastMs) {
    lastMs = now;
    repeats = 0;
  } else if (++repeats === 10_000) {
    lastMs += 1;
    repeats = 0;
  }
  return `${lastMs}${String(repeats).padStart(4, '0')}`;
}
