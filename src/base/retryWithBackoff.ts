import { MINUTE } from '@/format/durations';

/** The pause before a retry: 1, 2, 4 … seconds, at most a minute. */
export const getBackoff = (earlierRetries: number): number => Math.min(2 ** earlierRetries * 1000, MINUTE);

interface RetryOptions {
  /** Without it, retries go on until the attempt succeeds or isn't wanted any more. */
  maxRetries?: number;
  /** Errors that another attempt can't overcome end the retries. */
  isTransient?: (error: unknown) => boolean;
  /** Asked before and after each pause. */
  isWanted?: () => boolean;
  wait?: (ms: number) => Promise<void>;
}

/**
 * Repeats a failed attempt with growing pauses, and rejects with its last error. The query library's own retries
 * stop while the app is in the background; these go on.
 */
export async function retryWithBackoff<T>(
  attempt: () => Promise<T>,
  {
    maxRetries = Number.POSITIVE_INFINITY,
    isTransient = () => true,
    isWanted = () => true,
    wait = (ms) => new Promise((resolve) => setTimeout(resolve, ms)),
  }: RetryOptions = {},
): Promise<T> {
  for (let retries = 0; ; retries++) {
    try {
      return await attempt();
    } catch (error) {
      if (retries === maxRetries || !isTransient(error) || !isWanted()) throw error;
      await wait(getBackoff(retries));
      if (!isWanted()) throw error;
    }
  }
}
