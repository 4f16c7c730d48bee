import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isDoubleTap } from './isDoubleTap';

/** May return a promise: the control then ignores presses until it has settled. */
export type PressHandler = (event: GestureResponderEvent) => unknown;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** Work that takes longer shows on its control. */
const QUICK_MS = 150;

/** The control that was pressed last. */
let pressed: object | undefined;

/**
 * Keeps a second press from starting while the work of the first still runs, and a double tap from pressing also
 * what the first tap has brought to this place.
 */
export function usePressGuard() {
  const control = useRef({ isRunning: false });
  const [isBusy, setBusy] = useState(false);
  const guard =
    (handler: PressHandler) =>
    (event: GestureResponderEvent): void => {
      const isForAnother = isDoubleTap(event) && pressed !== control.current;
      if (isForAnother || control.current.isRunning) return;
      pressed = control.current;
      const result = handler(event);
      if (!isThenable(result)) return;
      control.current.isRunning = true;
      const slow = setTimeout(() => setBusy(true), QUICK_MS);
      const finish = () => {
        control.current.isRunning = false;
        clearTimeout(slow);
        setBusy(false);
      };
      void Promise.resolve(result).finally(finish);
    };
  return { guard, isBusy };
}
