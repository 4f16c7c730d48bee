import { useState } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/features/studio/engine/public/useStudioIsMine';
import { useMakeStudioPublic } from '@/features/studio/player/useMakeStudioPublic';
import { OKA } from '@/ui/OKA';

export function PrivateStudioButton({ studio }: { studio: StudioRecord }) {
  const [isOpen, setIsOpen] = useState(false);
  const isMine = useStudioIsMine(studio);
  const makePublic = useMakeStudioPublic(studio);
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
        onPressSecondary={isMine ? makePublic : undefined}
      />
    </>
  );
}
