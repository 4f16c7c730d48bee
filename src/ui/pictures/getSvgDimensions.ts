type Side = number | undefined;

/** Derives a missing side from the aspect ratio, which is width divided by height. */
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
