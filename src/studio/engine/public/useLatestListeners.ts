import { useStudioEngine } from '../StudioEngineContext';
import type { StudioOccupant } from './StudioOccupant';
import { useStaged } from './useStaged';

/** Who came to a connected studio last, the latest first. */
export const useLatestListeners = (studioId: string): readonly StudioOccupant[] =>
  useStaged(useStudioEngine().engine.live(studioId).occupants);
