import { useRef } from 'react';

export const DOUBLE_PRESS_DELAY = 500;

/** Returns a press handler that calls `onDoublePress` on the second of two quick presses. */
export function useDoublePress(onDoublePress: () => void): () => void {
  const last = useRef(0);
  return () => {
    const now = Date.now();
    const isSecond = now - last.current < DOUBLE_PRESS_DELAY;
    last.current = isSecond ? 0 : now;
    if (isSecond) onDoublePress();
  };
}
