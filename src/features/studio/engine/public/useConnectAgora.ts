import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** The state of the sound in the studio the user is in. */
export function useConnectAgora() {
  const { isMicrophoneAllowed, soundError, reconnectSound } = useStudioEngine().engine;
  return {
    /** False once a player has denied the microphone. */
    isAudio: useStaged(isMicrophoneAllowed),
    setIsAudio: (isAudio: boolean) => isMicrophoneAllowed.set(isAudio),
    error: useStaged(soundError),
    reconnectChannel: reconnectSound,
  };
}
