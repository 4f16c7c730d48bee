import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** The voice token of the user's own studio, empty until it is joined. */
export function useConnectStudioSolo(studioId: string): string {
  const joined = useStaged(useStudioEngine().played.state);
  return (joined.studioId === studioId && joined.agoraToken) || '';
}
