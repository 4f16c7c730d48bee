import { retryWithBackoff } from '@/base/retryWithBackoff';
import { isRefusal } from '@/data/calls/refusals';
import { type Clock, sleep } from './Clock';

const MAX_RETRIES = 3;
const LONGEST_PAUSE_MS = 4000;

/**
 * Retries after 1, 2 and 4 seconds by the engine's clock, unless the backend has refused or `isWanted` says that the
 * answer isn't needed any more.
 */
export const retry = <T>(
  clock: Clock,
  attempt: () => Promise<T>,
  isWanted?: () => boolean,
  maxRetries = MAX_RETRIES,
): Promise<T> =>
  retryWithBackoff(attempt, {
    maxRetries,
    isTransient: (error) => !isRefusal(error),
    isWanted,
    wait: (ms) => sleep(clock, Math.min(ms, LONGEST_PAUSE_MS)),
  });
