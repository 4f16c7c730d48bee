import { useContext, useMemo, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { rememberPressed } from '@/platform/cover/lastPressed';
import { isDoubleTap } from './isDoubleTap';
import { RowContext } from './RowContext';

/** If the handler returns a promise, the control ignores presses until it settles. */
export type PressHandler = (event: GestureResponderEvent) => unknown;

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value;

/** Work that takes longer than this makes its control look busy. */
const QUICK_MS = 150;

/** The last control pressed anywhere in the app. */
let pressed: object | undefined;

/**
 * Ignores presses while the work of an earlier one is in flight. Also ignores the second tap of a double tap when the
 * first one has put another control under the finger.
 */
export function usePressGuard() {
  const row = useContext(RowContext);
  const control = useMemo(() => ({ row, isRunning: false }), [row]);
  const [busy, setBusy] = useState<object>();
  const guard =
    (handler: PressHandler) =>
    (event: GestureResponderEvent): void => {
      const isForAnother = isDoubleTap(event) && pressed !== control;
      if (isForAnother || control.isRunning) return;
      pressed = control;
      rememberPressed(event);
      const result = handler(event);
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
