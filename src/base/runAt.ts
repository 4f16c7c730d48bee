import { MINUTE } from '@/format/durations';

/**
 * Runs once the clock shows the given time (in ms); returns a function that cancels it. The clock is read every
 * minute, because it may be corrected meanwhile.
 */
export function runAt(time: number, run: () => void, readClock: () => number): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const left = time - readClock();
    if (left > 0) timer = setTimeout(wait, Math.min(left, MINUTE));
    else run();
  };
  wait();
  return () => clearTimeout(timer);
}
