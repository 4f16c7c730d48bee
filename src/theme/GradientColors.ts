export const GradientColors = {
  /** For everything that a bonus turns golden. */
  Bonus: ['#F0B34D', '#FFDF86'],
  FireglowOrb: ['#F45CA4', '#F5A422'],
  Performance: ['#3195FF', '#AE95FF'],
  /** Progress towards the playing time from which a studio counts. */
  StudioMinimum: ['#AE95FF', '#2694FF'],
} as const;
