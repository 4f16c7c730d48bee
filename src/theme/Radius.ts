/**
 * Corner radii in points, with a type of their names derived from the object.
 */
export const Radius = { XS: 6, Default: 10, S: 12, M: 16, L: 20, XL: 30, Round: 100 } as const;

export type RadiusSize = keyof typeof Radius;
