import type { WriteOutcome } from '@/base/dbUpdate';
import { retryWithBackoff } from '@/base/retryWithBackoff';
import { rememberAccount } from '@/base/session/userGone';
import { hasCode } from '@/platform/ServiceError';
import { isRefusal } from './refusals';
import { sendInTurn } from './sendInTurn';

/** The outcome of a call that reports its own failures. */
export const settleCall = (call: Promise<unknown>): Promise<Exclude<WriteOutcome, 'missing'>> =>
  call.then(
    () => 'written',
    () => 'failed',
  );

/**
 * The outcome of a request that has the same effect however often it arrives, such as a vote. Without an answer it may
 * have arrived or not, so it is sent again. Later requests with the same id wait for it, or the repeat would undo them.
 */
export const settleRepeatable = (id: string, send: () => Promise<unknown>) =>
  settleCall(sendInTurn(`change.${id}`, () => repeatUnanswered(send)));

/** What doesn't exist any more counts as deleted. */
export const settleDeletion = (id: string, send: () => Promise<unknown>) =>
  settleRepeatable(id, () =>
    send().catch((error: unknown) => {
      if (!hasCode(error, 'not-found')) throw error;
    }),
  );

const MAX_RETRIES = 3;
/** A request can stay without an answer for more than a minute, and people wait for it. */
const LATEST_RETRY_MS = 20_000;

/** Sends a request again after 1, 2 and 4 seconds as long as there is no answer. It must not matter if it arrives twice. */
export function repeatUnanswered<T>(send: () => Promise<T>): Promise<T> {
  const isSameAccount = rememberAccount();
  const start = Date.now();
  return retryWithBackoff(send, {
    maxRetries: MAX_RETRIES,
    isTransient: (error) => !isRefusal(error),
    isWanted: () => isSameAccount() && Date.now() - start < LATEST_RETRY_MS,
  });
}
