import { useEffect } from 'react';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { StudioChannels } from '../StudioChannels';
import { useStudioEngine } from '../StudioEngineContext';

/** Follows the channels of the user's own studio while the caller is there. Nobody plays and listens at once. */
export function useConnectStudioPubnub({ id, authorId }: Pick<StudioRecord, 'id' | 'authorId'>): void {
  const { engine, docked } = useStudioEngine();
  useEffect(() => {
    docked.leaveStudio();
    const { host, chat, publisher, live } = engine;
    const channels = new StudioChannels(host, live(id), chat, publisher, { id, authorId });
    return () => channels.stop();
  }, [engine, docked, id, authorId]);
}
