import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { useStaged } from './useStaged';

/** Who came last to a studio whose channels this device follows, the latest first. */
export function useConnectStudioPubnub(studioId: string) {
  return { latestJoinedListeners: useStaged(useStudioEngine().engine.live(studioId).occupants) };
}
