import { copyText } from '@/platform/clipboard/copyText';

import { showToast } from '@/ui/notices/toasts';

/** Runs `then` once the text is copied; if copying fails, shows an error toast instead. */
export async function onCopyToClipboard(text: string, then?: () => void): Promise<void> {
  try {
    await copyText(text);
  } catch {
    showToast({ body: 'Unable to copy to clipboard', isError: true });
    return;
  }
  then?.();
}
