import { useEffect, useEffectEvent, useRef } from 'react';
import { useOnAppStateChanged } from '@/common/useOnAppStateChanged';
import type { TypingSignal } from '@/data/groups/contract/GroupMessage';

const PAUSE_MS = 4000;

/** Signals to the others when the user starts typing, and when they stop or pause. */
export function useTypingSignal(submitTypingState?: (state: TypingSignal['messageType']) => void) {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopTyping = () => {
    if (pause.current === undefined) return;
    clearTimeout(pause.current);
    pause.current = undefined;
    submitTypingState?.('TYPING_STOP');
  };
  const stop = useEffectEvent(stopTyping);
  useEffect(() => () => stop(), []);
  useOnAppStateChanged((isActive) => !isActive && stopTyping());
  return {
    stopTyping,
    noteTyping() {
      if (pause.current === undefined) submitTypingState?.('TYPING_START');
      clearTimeout(pause.current);
      pause.current = setTimeout(stopTyping, PAUSE_MS);
    },
  };
}
