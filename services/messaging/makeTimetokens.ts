import type { Timetoken } from '@/platform/messaging/Messaging';
import type { Clock } from '../Clock';

/** Time stamps of 17 digits, each later than the one before. */
export function makeTimetokens(clock: Clock): () => Timetoken {
  let last = 0n;
  return () => {
    const now = BigInt(clock.now()) * 10_000n;
    last = now > last ? now : last + 1n;
    return String(last);
  };
}
