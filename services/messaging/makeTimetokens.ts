import type { Timetoken } from '@/platform/messaging/Messaging';
import type { Clock } from '../Clock';

/** Timetokens have 17 digits. Each is later than the one before, even within the same millisecond. */
export function makeTimetokens(clock: Clock): () => Timetoken {
  let last = 0n;
  return () => {
    const now = BigInt(clock.now()) * 10_000n;
    last = now > last ? now : last + 1n;
    return String(last);
  };
}
