import { type ConnectionError, toConnectionError } from '@/features/studio/engine/connectionError';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** The trouble that the backend has with the studio in which the user is. */
export const useKeepStudioAlive = (): ConnectionError | undefined =>
  toConnectionError(useStaged(useStudioEngine().engine.cloudHealth));
