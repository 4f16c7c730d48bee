import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** May return a promise: the control then ignores presses until it has settled. */
export type PressHandler = (event: GestureResponderEvent) => unknown;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** Keeps a second press from starting while the work of the first still runs. */
export function usePressGuard() {
  const isRunning = useRef(false);
  return <Args extends unknown[]>(handler: (...args: Args) => unknown) =>
    (...args: Args): void => {
      if (isRunning.current) return;
      const result = handler(...args);
      if (!isThenable(result)) return;
      isRunning.current = true;
      void Promise.resolve(result).finally(() => {
        isRunning.current = false;
      });
    };
}
