import { useRef } from 'react';

const DOUBLE_PRESS_DELAY = 500;

/** Returns a press handler that calls `onDoublePress` on the second of two quick presses. */
export function useDoublePress(onDoublePress: () => void, delay = DOUBLE_PRESS_DELAY): () => void {
  const last = useRef(0);
  return () => {
    const now = Date.now();
    const isSecond = now - last.current < delay;
    last.current = isSecond ? 0 : now;
    if (isSecond) onDoublePress();
  };
}
