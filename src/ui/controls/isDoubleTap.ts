import type { GestureResponderEvent } from 'react-native';

/** As far apart, in time and points, as the two halves of a double tap may be. */
const LONGEST_MS = 400;
const FURTHEST = 40;

/** What a phone and a browser report of a press; a screen reader's has no position. */
type Press = Partial<GestureResponderEvent['nativeEvent'] & PointerEvent>;

let last = { time: 0, x: Number.NaN, y: Number.NaN };

/** Whether this press is the second half of a double tap. Call it once for each. */
export function isDoubleTap(event?: GestureResponderEvent): boolean {
  const press = (event?.nativeEvent ?? {}) as Press;
  const before = last;
  last = {
    // A busy app gets the second half late.
    time: press.timestamp ?? press.timeStamp ?? 0,
    x: press.pageX ?? Number.NaN,
    y: press.pageY ?? Number.NaN,
  };
  if (press.pointerType === 'mouse') return Number(press.detail) > 1; // the browser counts its clicks
  return last.time - before.time < LONGEST_MS && Math.hypot(last.x - before.x, last.y - before.y) < FURTHEST;
}
