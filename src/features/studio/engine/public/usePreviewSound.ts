import { useEffect, useEffectEvent } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** Plays a studio's sound for its preview, while the caller is mounted. */
export function usePreviewSound(studio: Pick<StudioRecord, 'id' | 'authorId'>, token: string): void {
  const { engine } = useStudioEngine();
  const connect = useEffectEvent(() => engine.connectVoice(studio, token, { isPreview: true }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: reconnects only for another studio
  useEffect(() => connect().leaveChannel, [studio.id]);
}
