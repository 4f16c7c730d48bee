import { useEffect, useEffectEvent } from 'react';
import { openSettings } from '@/platform/links/openSettings';
import { IMG_STUDIO } from '@/theme/pictures';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { DIALOG_PICTURE_SIZE } from './dialogContents';

const DELAY_MS = 1000;

/** Tells players that their microphone is off. Both answers call `onLeave`. */
export function useAudioCheck(isAudio: boolean, onLeave: () => void): void {
  const { openPopover } = usePopoverScreen({
    isDark: true,
    alignContent: 'center',
    isDisableSwipe: true,
    assetUrl: IMG_STUDIO.Microphone,
    assetSize: DIALOG_PICTURE_SIZE,
    title: { children: 'Your microphone is off' },
    body: { children: 'Go to your device settings to turn on microphone access.' },
    buttons: [
      { text: 'End studio', type: 'secondary', onPress: onLeave },
      {
        text: 'Open settings',
        onPress: () => {
          onLeave();
          openSettings();
        },
      },
    ],
  });
  const open = useEffectEvent(openPopover);
  useEffect(() => {
    if (isAudio) return;
    const timer = setTimeout(() => open(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [isAudio]);
}
