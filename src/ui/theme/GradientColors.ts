/** Stops of the named gradients, first colour first. */
export const GradientColors = { FireglowOrb: ['#F45CA4', '#F5A422'] } as const;
