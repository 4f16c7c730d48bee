import { handleError } from '@/app/base/handleError';
import type { OnError } from './OnError';

/** Brings a write to its end: done, or reported and told as failed. */
export async function settleWrite<T>(
  write: () => Promise<T>,
  failureText: string,
  onDone: ((result: T) => void) | undefined,
  onError: OnError | undefined,
): Promise<void> {
  let result: T;
  try {
    result = await write();
  } catch (error) {
    handleError(error);
    onError?.(failureText);
    return;
  }
  onDone?.(result);
}
