import { DAY } from '@/format/durations';

/**
 * Runs once at the given time (in ms); returns a function that cancels it. Timers are limited to 24 days, so
 * this one is renewed daily.
 */
export function runAt(time: number, run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const left = time - Date.now();
    if (left > 0) timer = setTimeout(wait, Math.min(left, DAY));
    else run();
  };
  wait();
  return () => clearTimeout(timer);
}
