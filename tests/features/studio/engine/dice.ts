/** Integers from 0 up to `sides`, exclusive. The same seed gives the same ones, to reproduce a failure. */
export function dice(seed: number): (sides: number) => number {
  let state = seed * 7919;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}
