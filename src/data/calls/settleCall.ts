import type { WriteOutcome } from '@/base/dbUpdate';

/** The outcome of a call that reports its own failures. */
export const settleCall = (call: Promise<unknown>): Promise<Exclude<WriteOutcome, 'missing'>> =>
  call.then(
    () => 'written',
    () => 'failed',
  );
