import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Controls the user's own studio, without subscribing to its state. */
export const usePlayedStudio = () => useStudioEngine().played;
