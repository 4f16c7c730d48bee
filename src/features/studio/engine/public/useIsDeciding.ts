import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** Whether the player's wish to pause, end or teleport their studio still waits for the backend. */
export const useIsDeciding = (): boolean => useStaged(useStudioEngine().engine.isDeciding);
