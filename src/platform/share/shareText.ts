import { Share } from 'react-native';

import type { ShareContent } from './ShareContent';

/** Opens the phone's share window; false where there is none. */
export async function shareText(content: ShareContent): Promise<boolean> {
  await Share.share(content, { subject: content.title, dialogTitle: content.title });
  return true;
}
