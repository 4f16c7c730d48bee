/** Milliseconds to add to this device's clock, which may be minutes off. */
let offset = 0;

/** The backend's time, which decides when studios, breaks and boosts begin and end. */
export const serverNow = (): number => Date.now() + offset;

/**
 * The backend's clock showed `time` at some moment between the request and its reply. The offset only changes
 * if it contradicts that.
 */
export function learnServerTime(time: number, askedAt: number, answeredAt: number = Date.now()): void {
  offset = Math.min(Math.max(offset, time - answeredAt), time - askedAt);
}
