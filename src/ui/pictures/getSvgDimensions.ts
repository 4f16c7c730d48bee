type Side = number | undefined;

/** Sides of a drawing with a fixed ratio of width to height: a side given decides the other. */
export function getSvgDimensions(sides: { width?: number; height?: number; aspectRatio: number }): {
  width: Side;
  height: Side;
} {
  const { width, height, aspectRatio } = sides;
  return {
    width: height ? height * aspectRatio : width,
    height: width ? width / aspectRatio : height,
  };
}
