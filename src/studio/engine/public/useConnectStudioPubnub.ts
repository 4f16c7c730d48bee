import { useEffect, useRef } from 'react';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { StudioChannels } from '../StudioChannels';
import { useStudioEngine } from '../StudioEngineContext';

/** Follows the channels of the user's own studio while the caller is there. Nobody plays and listens at once. */
export function useConnectStudioPubnub(studio: StudioRecord): void {
  const { engine, docked } = useStudioEngine();
  const latest = useRef(studio);
  const { id } = studio;
  useEffect(() => {
    docked.leaveStudio();
    const { host, chat, publisher, live } = engine;
    const channels = new StudioChannels(host, live(id), chat, publisher, { ...latest.current, id });
    return () => channels.stop();
  }, [engine, docked, id]);
}
