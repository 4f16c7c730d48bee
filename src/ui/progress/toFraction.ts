/** Clamps progress to 0–1. It is often divided by a goal that may be 0, so a value that isn't finite counts as 0. */
export const toFraction = (progress: number): number =>
  Number.isFinite(progress) ? Math.min(Math.max(progress, 0), 1) : 0;
