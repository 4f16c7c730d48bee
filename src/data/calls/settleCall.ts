import type { WriteOutcome } from '@/base/dbUpdate';

/** What became of a call that has reported its own failure. */
export const settleCall = (call: Promise<unknown>): Promise<Exclude<WriteOutcome, 'missing'>> =>
  call.then(
    () => 'written',
    () => 'failed',
  );
