import type { WriteOutcome } from '@/base/dbUpdate';
import { retryWithBackoff } from '@/base/retryWithBackoff';
import { rememberAccount } from '@/base/session/userGone';
import { hasCode } from '@/platform/ServiceError';
import { isRefusal } from './refusals';

/** The outcome of a call that reports its own failures. */
export const settleCall = (call: Promise<unknown>): Promise<Exclude<WriteOutcome, 'missing'>> =>
  call.then(
    () => 'written',
    () => 'failed',
  );

const MAX_RETRIES = 3;

/**
 * The outcome of a request that has the same effect however often it arrives, such as a vote. Without an answer it may
 * have arrived or not, so it is sent again.
 */
export const settleRepeatable = (send: () => Promise<unknown>) =>
  settleCall(
    retryWithBackoff(send, {
      maxRetries: MAX_RETRIES,
      isTransient: (error) => !isRefusal(error),
      isWanted: rememberAccount(),
    }),
  );

/** What doesn't exist any more counts as deleted. */
export const settleDeletion = (send: () => Promise<unknown>) =>
  settleRepeatable(() =>
    send().catch((error: unknown) => {
      if (!hasCode(error, 'not-found')) throw error;
    }),
  );
