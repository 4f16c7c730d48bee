import type { WriteOutcome } from '@/base/dbUpdate';
import { showNotSaved } from './showNotSaved';

/** For a write after which nothing else depends on the outcome. */
export async function tellFailedWrite(write: Promise<WriteOutcome>, isDark?: boolean): Promise<void> {
  if ((await write) !== 'written') showNotSaved(isDark);
}
