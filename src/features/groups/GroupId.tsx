import { DeveloperModeOnly } from '@/common/DeveloperModeContext';
import { showToast } from '@/ui/notices/toasts';
import { OKA } from '@/ui/OKA';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

interface Props {
  groupId: string;
  description: string;
  copiedText: string;
}

/** Only the app's own staff sees this. */
export const GroupId = ({ groupId, description, copiedText }: Props) => (
  <DeveloperModeOnly title="Group ID" description={description}>
    <OKA.Text.Desc1 onPress={() => onCopyToClipboard(groupId, () => showToast({ body: copiedText }))}>
      {`${groupId} 📋`}
    </OKA.Text.Desc1>
  </DeveloperModeOnly>
);
