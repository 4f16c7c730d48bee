import { DeveloperModeOnly } from '@/app/common/DeveloperModeOnly';
import { showToast } from '@/ui/notices/toasts';
import { OKA } from '@/ui/OKA';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

/** For the app's own staff. */
export const GroupId = ({ groupId }: { groupId: string }) => (
  <DeveloperModeOnly title="Group ID" description="Tap to copy Group ID">
    <OKA.Text.Desc1
      onPress={() => onCopyToClipboard(groupId, () => showToast({ body: 'Group ID copied to clipboard' }))}
    >
      {`${groupId} 📋`}
    </OKA.Text.Desc1>
  </DeveloperModeOnly>
);
