/** Numbers from 0 on below `sides`, the same ones for the same seed: a failure can be looked at again. */
export function dice(seed: number): (sides: number) => number {
  let state = seed * 7919;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}
