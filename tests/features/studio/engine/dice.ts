/**
 * Returns integers from 0 up to `sides`, exclusive. The same seed gives the same numbers, so failures can be
 * reproduced.
 */
export function dice(seed: number): (sides: number) => number {
  let state = seed * 7919;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}
