/** The messaging service counts time in ten-millionths of a second. */
export function getUnixFromPubnub(timetoken: number | string): Date {
  return new Date(Math.trunc(Number(timetoken) / 10_000));
}
