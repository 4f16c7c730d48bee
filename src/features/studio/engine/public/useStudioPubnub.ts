import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** What the user says and does on a studio's channels. */
export const useStudioPubnub = () => useStudioEngine().engine.publisher;
