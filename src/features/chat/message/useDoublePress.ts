import { useRef } from 'react';

export const DOUBLE_PRESS_DELAY = 500;

/** Gives the handler of a press, each second of which runs `onDoublePress`. */
export function useDoublePress(onDoublePress: () => void): () => void {
  const last = useRef(0);
  return () => {
    const now = Date.now();
    const isSecond = now - last.current < DOUBLE_PRESS_DELAY;
    last.current = isSecond ? 0 : now;
    if (isSecond) onDoublePress();
  };
}
