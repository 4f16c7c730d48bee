import { DeveloperModeOnly } from '@/common/DeveloperModeContext';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';

export function StudioIdForStaff({ studioId }: { studioId: string }) {
  const { onShowToast } = useToasts();
  const copy = () => onCopyToClipboard(studioId, () => onShowToast('Studio ID copied!', true));
  return (
    <DeveloperModeOnly title="Studio ID" description="The current studio's ID. Tap to copy.">
      <OKA.Text.Overline color="Cobalt" onPress={copy}>
        {`${studioId} 📋`}
      </OKA.Text.Overline>
    </DeveloperModeOnly>
  );
}
