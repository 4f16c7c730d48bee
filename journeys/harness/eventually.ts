import { setTimeout } from 'node:timers/promises';

const PATIENCE_MS = 60_000;

/** Repeats a check until it passes, for as long as a phone waits for a step. Returns the check's result. */
export async function eventually<T>(check: () => Promise<T>): Promise<T> {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    try {
      return await check();
    } catch (error) {
      if (Date.now() > end) throw error;
      await setTimeout(100);
    }
  }
}
