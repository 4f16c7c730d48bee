/** Stops of the named gradients, first colour first. */
export const GradientColors = {
  /** Everything that a bonus turns golden. */
  Bonus: ['#F0B34D', '#FFDF86'],
  FireglowOrb: ['#F45CA4', '#F5A422'],
  Performance: ['#3195FF', '#AE95FF'],
  /** The way to a studio that counts. */
  StudioMinimum: ['#AE95FF', '#2694FF'],
} as const;
