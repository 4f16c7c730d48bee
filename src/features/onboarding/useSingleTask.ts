import { useRef, useState } from 'react';

/** Runs one task at a time: while it is in flight, neither the button nor the keyboard can start another. */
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
