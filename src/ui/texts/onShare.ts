import { shareText } from '@/platform/share/shareText';
import { showToast } from '@/ui/notices/toasts';
import { onCopyToClipboard } from './onCopyToClipboard';

/** Opens the share window; where there is none, the text is copied. */
export async function onShare(message: string, title: string, url: string): Promise<void> {
  // The window fails also when the user just closes it.
  const isShared = await shareText({ message, title, url }).catch(() => true);
  if (isShared) return;
  const text = message.includes(url) ? message : `${message}\n\n${url}`;
  await onCopyToClipboard(text, () => showToast({ body: 'Copied to clipboard' }));
}
