import { useStudioEngine } from '../StudioEngineContext';

/** The ways to open, minimize and leave a studio, for whoever doesn't show it. */
export const useDockedStudio = () => useStudioEngine().docked;
