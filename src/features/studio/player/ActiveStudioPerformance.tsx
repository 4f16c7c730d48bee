import { useEffect, useEffectEvent } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { restartApp } from '@/common/restartApp';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { StudioSceneRoom } from '@/features/personalize/public/StudioSceneRoom';
import {
  useConnectAgora,
  useDecision,
  useKeepStudioAlive,
} from '@/features/studio/engine/public/studioHooks';
import { useEndPerformance } from '@/features/studio/player/end/useEndPerformance';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { CONNECTION_PROBLEM } from './dialogContents';
import { useAudioCheck } from './useAudioCheck';

const PROBLEM_DELAY_MS = 1000;

interface Props {
  studio: StudioRecord;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** The room of a studio with sound. Opens a dialog when the sound or the backend fails. */
export function ActiveStudioPerformance({ studio, onLayout }: Props) {
  const { end } = useEndPerformance(studio);
  const { isAudio, setIsAudio, error: soundError, reconnectChannel } = useConnectAgora();
  const cloudError = useKeepStudioAlive();
  const error = soundError ?? cloudError;
  useAudioCheck(isAudio, () => {
    end('client-connection-issue');
    setIsAudio(true);
  });

  const isSound = error?.type === 'agora';
  const { openPopover, closePopover } = usePopoverScreen({
    ...CONNECTION_PROBLEM,
    body: {
      children: `${error?.message} We'll keep trying to connect, but you can restart the app to try again.`,
    },
    buttons: [
      {
        text: 'End studio',
        type: 'secondary',
        onPress: () => end(isSound ? 'client-connection-issue' : 'unknown'),
      },
      isSound ? { text: 'Try again', onPress: reconnectChannel } : { text: 'Restart', onPress: restartApp },
    ],
  });
  const open = useEffectEvent(openPopover);
  const close = useEffectEvent(closePopover);
  // While a break or an end waits for the backend, the player can still go on playing.
  const isDeciding = useDecision() !== 'none';
  const message = isDeciding ? undefined : error?.message;
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => open(), PROBLEM_DELAY_MS);
    return () => {
      clearTimeout(timer);
      close();
    };
  }, [message]);

  return <StudioSceneRoom studio={studio} onLayout={onLayout} />;
}
