import { useContext, useMemo, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { rememberPressed } from '@/platform/cover/lastPressed';
import { RowContext } from './rowContexts';

/** If the handler returns a promise, the control ignores presses until it settles. */
export type PressHandler = (event: GestureResponderEvent) => unknown;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** Work that takes longer than this makes its control look busy. */
const QUICK_MS = 150;

/** The last control pressed anywhere in the app. */
let pressedControl: object | undefined;

/**
 * Ignores presses while the work of an earlier one is in flight. Also ignores the second tap of a double tap if the
 * first one has put another control under the finger, or if the second would undo it: on switches, and on controls
 * whose handler returns a promise, such as a vote.
 */
export function usePressGuard({ isSwitch = false } = {}) {
  const row = useContext(RowContext);
  const control = useMemo(() => ({ row, isRunning: false, hasWorked: false }), [row]);
  const [busy, setBusy] = useState<object>();
  const guard =
    (handler: PressHandler) =>
    (event: GestureResponderEvent): void => {
      const isUnwanted = pressedControl !== control || isSwitch || control.hasWorked;
      if ((isDoubleTap(event) && isUnwanted) || control.isRunning) return;
      pressedControl = control;
      rememberPressed(event);
      const result = handler(event);
      control.hasWorked = isThenable(result);
      if (!isThenable(result)) return;
      control.isRunning = true;
      const slow = setTimeout(() => setBusy(control), QUICK_MS);
      const finish = () => {
        control.isRunning = false;
        clearTimeout(slow);
        setBusy((held) => (held === control ? undefined : held));
      };
      void Promise.resolve(result).finally(finish);
    };
  return { guard, isBusy: busy === control };
}

/** Largest interval and distance, in points, between the two taps of a double tap. */
const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_DISTANCE = 40;

/** Phones and browsers report a press in different fields. One by a screen reader or a key has no position. */
type Press = Partial<GestureResponderEvent['nativeEvent'] & PointerEvent>;

let lastPress = { time: 0, x: Number.NaN, y: Number.NaN };

/** Whether this press completes a double tap. Must be called exactly once per press. */
function isDoubleTap(event?: GestureResponderEvent): boolean {
  const press = (event?.nativeEvent ?? {}) as Press;
  const isFromKey = press.detail === 0; // a browser then reports the page's corner
  const before = lastPress;
  lastPress = {
    // The event's own time: a busy app receives the second tap late.
    time: press.timestamp ?? press.timeStamp ?? 0,
    x: isFromKey ? Number.NaN : (press.pageX ?? Number.NaN),
    y: press.pageY ?? Number.NaN,
  };
  if (press.pointerType === 'mouse') return Number(press.detail) > 1; // the browser counts clicks itself
  return (
    lastPress.time - before.time < DOUBLE_TAP_MS &&
    Math.hypot(lastPress.x - before.x, lastPress.y - before.y) < DOUBLE_TAP_DISTANCE
  );
}
