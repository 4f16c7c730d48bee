import { type ConnectionError, toConnectionError } from '@/features/studio/engine/connectionError';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** The current problem between the backend and the studio the user is in. */
export const useKeepStudioAlive = (): ConnectionError | undefined =>
  toConnectionError(useStaged(useStudioEngine().engine.cloudHealth));
