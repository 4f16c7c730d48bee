import { useState } from 'react';
import { FeatureFlagKey } from '@/app/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/app/base/flags/useFeatureFlag';
import { useDockedStudioContext } from '@/studio/engine/public/useDockedStudioContext';
import { Space } from '@/ui/theme/Space';
import type { DockedStudioContainerProps } from '../docked/DockedStudioContainerProps';
import { DockedStudioOverlay } from '../docked/DockedStudioOverlay';
import { DockedStudioRoute } from '../docked/DockedStudioRoute';

const USUAL_INSET = 80;

type Props = Partial<DockedStudioContainerProps> & Pick<DockedStudioContainerProps, 'animatedIndex'>;

/** The studio that the user listens to: its page or its bar. How it comes up is decided once a studio. */
export function DockedStudioContainer({ animatedIndex, bottomInset = USUAL_INSET }: Props) {
  const { studioId, studio, agoraToken } = useDockedStudioContext();
  const isPushed = useFeatureFlagEnabled(FeatureFlagKey.StudioPresentViaPush);
  const [latched, setLatched] = useState({ studioId, isPushed });
  if (latched.studioId !== studioId) setLatched({ studioId, isPushed });
  // the tab bar's middle button rises above it
  const inset = bottomInset + Space.L;
  if (latched.isPushed) return <DockedStudioRoute bottomInset={inset} />;
  return studio && agoraToken ? (
    <DockedStudioOverlay key={studioId} animatedIndex={animatedIndex} bottomInset={inset} />
  ) : null;
}
