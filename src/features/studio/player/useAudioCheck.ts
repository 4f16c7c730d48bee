import { useEffect, useEffectEvent } from 'react';
import { services } from '@/base/services';
import { openSettings } from '@/platform/links/openSettings';
import { IMG_STUDIO } from '@/theme/pictures';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { DIALOG_PICTURE_SIZE } from './dialogContents';

const DELAY_MS = 1000;

/** Tells players that their microphone is off. Every answer calls `onLeave`. */
export function useAudioCheck(isAudio: boolean, onLeave: () => void): void {
  const isUnsupported = services().voice.isMicrophoneUnsupported;
  const settings = {
    text: 'Open settings',
    onPress: () => {
      onLeave();
      openSettings();
    },
  };
  const { openPopover } = usePopoverScreen({
    isDark: true,
    alignContent: 'center',
    isDisableSwipe: true,
    assetUrl: IMG_STUDIO.Microphone,
    assetSize: DIALOG_PICTURE_SIZE,
    title: { children: isUnsupported ? 'You can listen here, but not play' : 'Your microphone is off' },
    body: {
      children: isUnsupported
        ? 'Browsers allow the microphone only on secure pages. To play, open Virel at “localhost” on the computer that runs it.'
        : 'Go to your device settings to turn on microphone access.',
    },
    buttons: [
      { text: 'End studio', type: 'secondary', onPress: onLeave },
      ...(isUnsupported ? [] : [settings]),
    ],
  });
  const open = useEffectEvent(openPopover);
  useEffect(() => {
    if (isAudio) return;
    const timer = setTimeout(() => open(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [isAudio]);
}
