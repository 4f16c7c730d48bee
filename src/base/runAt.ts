import { DAY } from '@/format/durations';

/** Runs once when a time (in ms) has come, and returns how to call it off. A timer holds 24 days at most: it looks daily. */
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
