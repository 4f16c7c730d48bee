/**
 * How far a zoomed picture is shifted along one axis so that the point under the finger stays there, as long as the
 * picture still fills its frame. Both positions count from the middle: the finger's in the frame, the point's in the
 * picture at its own size.
 */
export function getZoomShift(finger: number, point: number, scale: number, frame: number): number {
  'worklet';
  const limit = (frame * (scale - 1)) / 2;
  return Math.min(Math.max(finger - scale * point, -limit), limit);
}
