import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Publishes what the user says and does on a studio's channels. */
export const useStudioPubnub = () => useStudioEngine().engine.publisher;
