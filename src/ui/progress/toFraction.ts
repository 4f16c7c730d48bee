/** Progress as a share from 0 to 1. It is often divided by a goal that may be 0: what isn't a number counts as none. */
export const toFraction = (progress: number): number =>
  Number.isFinite(progress) ? Math.min(Math.max(progress, 0), 1) : 0;
