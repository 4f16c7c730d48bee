import { copyText } from '@/platform/clipboard/copyText';

import { showToast } from '@/ui/notices/toasts';

/** Copies a text and then runs `then`; if that fails, a toast says so instead. */
export async function onCopyToClipboard(text: string, then?: () => void): Promise<void> {
  try {
    await copyText(text);
  } catch {
    showToast({ body: 'Unable to copy to clipboard', isError: true });
    return;
  }
  then?.();
}
