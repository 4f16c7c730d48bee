import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isDoubleTap } from './isDoubleTap';

/** May return a promise: the control then ignores presses until it has settled. */
export type PressHandler = (event: GestureResponderEvent) => unknown;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** The control that was pressed last. */
let pressed: object | undefined;

/**
 * Keeps a second press from starting while the work of the first still runs, and a double tap from pressing also
 * what the first tap has brought to this place.
 */
export function usePressGuard() {
  const control = useRef({ isRunning: false });
  return (handler: PressHandler) =>
    (event: GestureResponderEvent): void => {
      const isForAnother = isDoubleTap(event) && pressed !== control.current;
      if (isForAnother || control.current.isRunning) return;
      pressed = control.current;
      const result = handler(event);
      if (!isThenable(result)) return;
      control.current.isRunning = true;
      void Promise.resolve(result).finally(() => {
        control.current.isRunning = false;
      });
    };
}
