import { useStudioEngine } from '../StudioEngineContext';

/** The way to open the user's own studio on this device. */
export const usePlayedStudio = () => useStudioEngine().played;
