/** What has to be added to this device's clock, which may be minutes off. */
let offset = 0;

/** The backend's time, by which studios, breaks and boosts begin and end. */
export const serverNow = (): number => Date.now() + offset;

/** The backend said `time` somewhere between the question and its answer: the clock moves only as far as that proves. */
export function learnServerTime(time: number, askedAt: number, answeredAt: number = Date.now()): void {
  offset = Math.min(Math.max(offset, time - answeredAt), time - askedAt);
}
