import { useEffect, useState } from 'react';
import { FeatureFlagKey } from '@/app/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/app/base/flags/useFeatureFlag';
import { useDockedStudioContext } from '@/studio/engine/public/useDockedStudioContext';
import type { DockedStudioContainerProps } from '../docked/DockedStudioContainerProps';
import { DockedStudioOverlay } from '../docked/DockedStudioOverlay';
import { DockedStudioRoute } from '../docked/DockedStudioRoute';

/** The studio that the user listens to: its page or its bar. How it comes up is decided once a studio. */
export function DockedStudioContainer(props: DockedStudioContainerProps) {
  const { studioId, studio, agoraToken } = useDockedStudioContext();
  const isPushed = useFeatureFlagEnabled(FeatureFlagKey.StudioPresentViaPush);
  const [latched, setLatched] = useState({ studioId, isPushed });
  useEffect(() => {
    setLatched((current) => (current.studioId === studioId ? current : { studioId, isPushed }));
  }, [studioId, isPushed]);
  if (latched.isPushed) return <DockedStudioRoute bottomInset={props.bottomInset} />;
  return studio && agoraToken ? <DockedStudioOverlay key={studioId} {...props} /> : null;
}
