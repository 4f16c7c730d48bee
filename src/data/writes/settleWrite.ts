import type { WriteOutcome } from '@/base/dbUpdate';
import { handleError } from '@/base/handleError';

/** Runs a write without ever rejecting: a failure is reported and returned as the outcome. */
export async function settleWrite<T>(
  write: () => Promise<T>,
  onDone?: (result: T) => void,
): Promise<WriteOutcome> {
  let result: T;
  try {
    result = await write();
  } catch (error) {
    handleError(error);
    return 'failed';
  }
  onDone?.(result);
  return 'written';
}
