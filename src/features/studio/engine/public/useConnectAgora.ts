import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** How the sound of the studio is in which the user is. */
export function useConnectAgora() {
  const { isMicrophoneAllowed, soundError, reconnectSound } = useStudioEngine().engine;
  return {
    /** False once a player has refused the microphone. */
    isAudio: useStaged(isMicrophoneAllowed),
    setIsAudio: (isAudio: boolean) => isMicrophoneAllowed.set(isAudio),
    error: useStaged(soundError),
    reconnectChannel: reconnectSound,
  };
}
