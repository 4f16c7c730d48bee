import type { WriteOutcome } from '@/base/dbUpdate';
import { showToast } from './toasts';

export async function tellFailedWrite(write: Promise<WriteOutcome>): Promise<void> {
  if ((await write) === 'failed') showToast({ body: 'Unable to save your changes', isError: true });
}
