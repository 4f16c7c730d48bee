import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Opens, minimizes and leaves the docked studio, without subscribing to its state. */
export const useDockedStudio = () => useStudioEngine().docked;
