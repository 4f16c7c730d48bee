import { useEffect } from 'react';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { usePlayedStudio } from '@/features/studio/engine/public/studioHooks';
import { IMG_STUDIO } from '@/theme/pictures';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { DIALOG_PICTURE_SIZE } from './dialogContents';

const DELAY_MS = 4000;

/** Asks players in their first studio to agree to the use of the microphone, then starts the sound. */
export function useMicCheck({ isFirst }: Pick<StudioRecord, 'isFirst'>): void {
  const { onboardPlayerState } = useMe().me;
  const { updateOnboardPlayerState } = useConnectOnboard();
  const { startSound } = usePlayedStudio();
  const agree = () => {
    updateOnboardPlayerState(ONB_PLAY_STATE.MIC);
    startSound();
  };
  const { openPopover } = usePopoverScreen({
    isDark: true,
    isDisableSwipe: true,
    assetUrl: IMG_STUDIO.Microphone,
    assetSize: DIALOG_PICTURE_SIZE,
    title: { children: 'Is this thing on?' },
    body: {
      children: 'We’ll need microphone access to share your studio, but your audio won’t be recorded.      ',
    },
    buttons: [{ text: 'Continue', onPress: agree }],
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once per screen
  useEffect(() => {
    if (!isFirst || onboardPlayerState === ONB_PLAY_STATE.MIC) return;
    const timer = setTimeout(() => {
      track(TRK_ONBOARD.FTEMicAccess);
      openPopover();
    }, DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
}
