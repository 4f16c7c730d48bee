import type { WriteOutcome } from '@/base/dbUpdate';
import { handleError } from '@/base/handleError';

/** Brings a write to its end: done, or reported as failed. */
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
