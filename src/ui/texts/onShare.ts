import { shareText } from '@/platform/share/shareText';
import { showToast } from '@/ui/notices/toasts';
import { onCopyToClipboard } from './onCopyToClipboard';

/** Opens the system's share sheet, or copies the text where there is none. */
export async function onShare(message: string, title: string, url: string): Promise<void> {
  // Sharing also fails when the user just closes the sheet.
  const isShared = await shareText({ message, title, url }).catch(() => true);
  if (isShared) return;
  const text = message.includes(url) ? message : `${message}\n\n${url}`;
  await onCopyToClipboard(text, () => showToast({ body: 'Copied to clipboard' }));
}
