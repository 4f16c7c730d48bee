import { type Instant, toDate } from '@/format/dates';

/** Milliseconds to add to this device's clock, which may be minutes off. */
let offset = 0;

/** The backend's time, which dates everything in it, and decides when studios, breaks and boosts begin and end. */
export const serverNow = (): number => Date.now() + offset;

/**
 * The backend's clock showed `timeAnswered` at some moment between the request and its reply. The offset only changes
 * if it contradicts that.
 */
export function learnServerTime(
  timeAnswered: Instant | undefined,
  askedAt: number,
  answeredAt: number = Date.now(),
): void {
  const time = toDate(timeAnswered)?.getTime();
  if (time === undefined) return;
  offset = Math.min(Math.max(offset, time - answeredAt), time - askedAt);
}
