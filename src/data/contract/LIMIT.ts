/** Page sizes of lists. */
export const LIMIT = { XXS: 2, XS: 5, S: 10, M: 20, L: 40, XL: 60, XXL: 100 } as const;
