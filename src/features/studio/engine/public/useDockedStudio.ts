import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Opens, minimizes and leaves a studio, without a new render when its state changes. */
export const useDockedStudio = () => useStudioEngine().docked;
