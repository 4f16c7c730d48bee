import { retryWithBackoff } from '@/base/retryWithBackoff';
import { isRefusal } from '@/data/calls/refusals';
import { ServiceError } from '@/platform/ServiceError';
import { type Clock, sleep } from './Clock';

const MAX_RETRIES = 3;
const LONGEST_PAUSE_MS = 4000;

/** Players can't leave their page before the studio is joined, and a lost connection may take a minute to fail. */
const LONGEST_ANSWER_MS = 10_000;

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

/** Gives up waiting for an answer without which the user can't get into a studio. */
export function inTime<T>(clock: Clock, answer: Promise<T>): Promise<T> {
  const giveUp = () => {
    throw new ServiceError('unavailable', 'No answer in time.');
  };
  return Promise.race([answer, sleep(clock, LONGEST_ANSWER_MS).then(giveUp)]);
}
