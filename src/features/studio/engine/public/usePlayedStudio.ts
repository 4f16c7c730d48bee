import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** The way to open the user's own studio on this device. */
export const usePlayedStudio = () => useStudioEngine().played;
