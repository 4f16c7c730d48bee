import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** Volume of the studio's sound on this device, 0 to 255. */
export const useStudioVolume = (): number => useStaged(useStudioEngine().engine.volume);
