import type { ShareContent } from './shareText';

/** False if the browser has no share dialog, as on most desktops. */
export async function shareText({ message, title, url }: ShareContent): Promise<boolean> {
  if (!navigator.share) return false;
  await navigator.share({ text: message, title, url });
  return true;
}
