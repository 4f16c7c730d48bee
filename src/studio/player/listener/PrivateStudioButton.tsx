/*
 * Shows a lock that opens a sheet explaining private studios, from which the owner can make the
 * studio public. Whether the sheet is open is local state; publishing goes through useStudioUpdate
 * and reports back by toast.
 */
import { useState } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/studio/engine/public/useStudioIsMine';
import { useStudioUpdate } from '@/studio/engine/public/useStudioUpdate';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

export function PrivateStudioButton({ studio }: { studio: StudioRecord }) {
  const [isOpen, setIsOpen] = useState(false);
  // Decides whether the second button of the sheet has a handler: for anybody but the owner it is
  // undefined.
  const isMine = useStudioIsMine(studio);
  const { onPublicStudio } = useStudioUpdate();
  const { onShowToast, onShowError } = useToasts();
  const publish = async () => {
    // The success toast is passed in as a callback, while failure comes back as the outcome
    // 'failed'. Another outcome shows no error.
    const outcome = await onPublicStudio(studio, () => onShowToast('Your studio is now public', true));
    if (outcome === 'failed') onShowError('Unable to make your studio public. Please try again.', true);
  };
  return (
    <>
      <OKA.Svg
        icon="Lock"
        color="Pebble"
        aria-label="This is a private studio"
        accessibilityHint="Activate to view info about private studios"
        onPress={() => setIsOpen(true)}
      />
      <OKA.Sheet.Info
        isDark
        modalVisible={isOpen}
        setModalVisible={setIsOpen}
        title="Private studio"
        body="This studio is private, which means only those invited can find it and enter."
        numberOfLines={4}
        buttonText="Got it"
        onPress={() => setIsOpen(false)}
        buttonTextSecondary="Make Public"
        onPressSecondary={isMine ? publish : undefined}
      />
    </>
  );
}
