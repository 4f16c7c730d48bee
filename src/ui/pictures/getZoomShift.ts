/**
 * How far to shift a zoomed picture along one axis so that the point under the finger stays there, as long as the
 * picture still fills its frame. Both positions are measured from the centre: `finger` in the frame, `point` in the
 * picture at its original size.
 */
export function getZoomShift(finger: number, point: number, scale: number, frame: number): number {
  'worklet';
  const limit = (frame * (scale - 1)) / 2;
  return Math.min(Math.max(finger - scale * point, -limit), limit);
}
