import { useRef, useState } from 'react';

/**
 * Runs one task at a time, for work that several controls can start, or a button and the keyboard. A single control
 * needs no more than a handler that returns its promise: see `usePressGuard`.
 */
export function useSingleTask() {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const run = async (task: () => Promise<void>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await task();
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  };
  return { isRunning, run };
}
