import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** The latest listeners, newest first, while this device is subscribed to the studio's channels. */
export function useConnectStudioPubnub(studioId: string) {
  return { latestJoinedListeners: useStaged(useStudioEngine().engine.live(studioId).occupants) };
}
