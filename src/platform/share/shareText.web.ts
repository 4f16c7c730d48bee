import type { ShareContent } from './ShareContent';

/** Opens the browser's share window; false where there is none, as on most desktops. */
export async function shareText({ message, title, url }: ShareContent): Promise<boolean> {
  if (!navigator.share) return false;
  await navigator.share({ text: message, title, url });
  return true;
}
