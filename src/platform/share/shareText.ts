import { Share } from 'react-native';

export interface ShareContent {
  message: string;
  title: string;
  url: string;
}

/** Always true, because every phone has a share sheet. */
export async function shareText(content: ShareContent): Promise<boolean> {
  await Share.share(content, { subject: content.title, dialogTitle: content.title });
  return true;
}
