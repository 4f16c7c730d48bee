import type { WriteOutcome } from '@/base/dbUpdate';
import { showToast } from './toasts';

/** The toast for every change that couldn't be stored, unless its page has a text of its own. */
export const showNotSaved = (isDark?: boolean): void =>
  showToast({ body: 'Unable to save your changes', isError: true, isDark });

/** For a write after which nothing else depends on the outcome. */
export async function tellFailedWrite(write: Promise<WriteOutcome>, isDark?: boolean): Promise<void> {
  if ((await write) !== 'written') showNotSaved(isDark);
}
