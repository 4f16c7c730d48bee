import type { GestureResponderEvent } from 'react-native';

/** Largest interval and distance, in points, between the two taps of a double tap. */
const LONGEST_MS = 400;
const FURTHEST = 40;

/** Phones and browsers report a press in different fields. One by a screen reader or a key has no position. */
type Press = Partial<GestureResponderEvent['nativeEvent'] & PointerEvent>;

let last = { time: 0, x: Number.NaN, y: Number.NaN };

/** Whether this press completes a double tap. Must be called exactly once per press. */
export function isDoubleTap(event?: GestureResponderEvent): boolean {
  const press = (event?.nativeEvent ?? {}) as Press;
  const isFromKey = press.detail === 0; // a browser then reports the page's corner
  const before = last;
  last = {
    // The event's own time: a busy app receives the second tap late.
    time: press.timestamp ?? press.timeStamp ?? 0,
    x: isFromKey ? Number.NaN : (press.pageX ?? Number.NaN),
    y: press.pageY ?? Number.NaN,
  };
  if (press.pointerType === 'mouse') return Number(press.detail) > 1; // the browser counts clicks itself
  return last.time - before.time < LONGEST_MS && Math.hypot(last.x - before.x, last.y - before.y) < FURTHEST;
}
